/*
 * Supplies the margin position panel with its tabs, its close-all button and its confirmation
 * dialog. The state lives in the mode's stores, and this code reads it and returns the handlers
 * that change it. Alongside, it keeps the panel in step with the outside: it drops a question
 * whose subject is gone and puts the keypad away when the app goes to the background.
 */
import { reaction } from 'mobx'
import { useEffect, useLayoutEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { ColorTheme } from '@/components/ColorTheme'
import { useWhileShown } from '@/components/useWhileShown'
import { Store } from '@/core/Store'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import { useFloatView } from '../shared/cards/useFloatView'
import { useTradeMode } from '../shared/TradeMode'
import type { PositionSheetState } from '../sheet/stores/SheetPosition'

/**
 * Closing everything is checked first, so the order flag has no say in that case.
 */
function questionOf({ positionDialogIsCloseAll, positionDialogIsOderItem }: PositionSheetState) {
  if (positionDialogIsCloseAll) return 'tradeSheet.btn.confirmClosePositionAll'
  return positionDialogIsOderItem
    ? 'tradeSheet.btn.confirmCloseOrderPosition'
    : 'tradeSheet.btn.confirmClosePosition'
}

/** Whether the position or the order that a question is about has ended. */
function isOver(engine: MarginEngine, asked: PositionSheetState) {
  // Both lists are narrowed to their ids, so one check serves orders and positions.
  const { list }: { list: { uid: string }[] } = asked.positionDialogIsOderItem
    ? engine.order
    : engine.position
  // An empty list counts as over, because every is true for it. A question about closing
  // everything names no single id and is never over by this check.
  return !asked.positionDialogIsCloseAll && list.every(({ uid }) => uid !== asked.positionDialogOrderId)
}

function usePanelLife() {
  const { engine, Panel, SheetPosition, SheetPositionContract } = useTradeMode()
  const { colorMode } = ColorTheme

  useFloatView()
  useWhileShown(() => engine.position.hold())

  // The reaction runs its second function when the result changes, so a question is dropped once,
  // as its subject leaves the list. While the dialog is hidden the result is false. The returned
  // disposer ends the watch with the panel.
  useEffect(
    () =>
      reaction(
        () => SheetPosition.positionDialogIsVisible && isOver(engine, SheetPosition),
        (isVain) => isVain && SheetPosition.setPositionDialogCloseBtn(),
      ),
    [engine, SheetPosition],
  )

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new colour scheme starts the panel anew.
  useLayoutEffect(() => {
    // A layout effect runs before painting, so details left open earlier are put away before they
    // can be seen.
    SheetPositionContract.setShowDetails(false)
    return reaction(
      () => Store.appState,
      (state) => state === 'background' && Panel.keyboard && Panel.switchKeypad(),
    )
  }, [Panel, SheetPositionContract, colorMode])
}

export function useMargin() {
  const { t } = useTranslation()
  const { engine, SheetPosition, SheetPositionContract, isDemo } = useTradeMode()
  usePanelLife()

  const { position, orders, history } = SheetPosition.MarginTabIndex
  // The history has no len, so that tab carries no count.
  const tabs = [
    { text: t('tradeSheet.margin.thPosition'), value: position, len: engine.position.list.length },
    { text: t('tradeSheet.margin.thOrders'), value: orders, len: engine.order.list.length },
    { text: t('tradeSheet.margin.thHistory'), value: history },
  ]
  const closeAll = { text: t('tradeSheet.closeAll'), onPress: () => SheetPosition.closeAll(t) }
  return {
    // Simulated money has no pending orders.
    tabs: tabs.filter(({ value }) => !isDemo || value !== orders),
    tabIndex: SheetPosition.marginTabIndex,
    closeAll: SheetPosition.closeAllVisible ? closeAll : undefined,
    showDetails: SheetPositionContract.showDetails,
    isDialogVisible: SheetPosition.positionDialogIsVisible,
    dialogContent: t(questionOf(SheetPosition)),
    handleTabChange: SheetPosition.setMarginTabIndex,
    handleDialogClose: SheetPosition.setPositionDialogCloseBtn,
    // Doesn't wait for the answer: on a slow network the next position must not have to wait to be closed.
    handleDialogConfirm: async () => void SheetPosition.pressPositionDialogConfirmBtn(t),
  }
}
