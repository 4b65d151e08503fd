import { Screen } from '@/core/theme/Screen'
import type { PositionSheetState } from '../stores/SheetPosition'

export type PositionsPage = 'lists' | 'detail' | 'close'

const usualHeight = 407
const detailHeight = 590
/** How much the usual height shrinks while the keyboard is shown. */
const keyboardCut = 50
const smallScreen = 700

function wantedHeight(page: PositionsPage, sheet: PositionSheetState, usualCut: number) {
  const { isKeyBoardShow, keyboardHeight, isFullHeight } = sheet
  const { screenHeight, statusBarHeight } = Screen
  const covered = isKeyBoardShow ? keyboardHeight + statusBarHeight : 0
  if (page === 'detail') return detailHeight - covered
  if (page === 'close' || !isFullHeight) return usualHeight - (isKeyBoardShow ? usualCut : 0)
  const overStatusBar = screenHeight < smallScreen && !isKeyBoardShow ? statusBarHeight : 0
  return screenHeight + overStatusBar - covered
}

/** The height of the positions sheet. The demo lists don't shrink for the keyboard. */
export const positionsHeight = (page: PositionsPage, sheet: PositionSheetState, isDemo: boolean) =>
  sheet.limitHeightStyle(wantedHeight(page, sheet, isDemo ? 0 : keyboardCut), page !== 'lists').height
