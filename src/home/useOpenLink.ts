import { appTheme } from '@/core/theme/appTheme'
import { openBrowser } from '@/platform/browser'

const openLink = (address = '', barColor = appTheme.colors.grey9) =>
  openBrowser(address, barColor).catch(() => {})

/** `openLink` shows an outside web page. It never fails: a page that can't be opened stays shut. */
export const useOpenLink = () => ({ openLink })
