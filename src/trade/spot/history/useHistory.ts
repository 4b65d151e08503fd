/*
 * Ties the history's loads to the calling component: what initList returns becomes the effect's
 * cleanup, so unmounting ends them.
 */
import { useEffect } from 'react'
import { Core } from '@/core/Core'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { useRowFocusReset } from '../../shared/cards/useRowFocus'
import { useQuoteRows } from '../useQuoteRows'

/** The past orders, loaded while their list is mounted. */
export function useHistory() {
  const { history } = Core.Launcher.spot
  useEffect(() => history.initList(toastMsgShow), [history])
  useQuoteRows('spot_history')
  useRowFocusReset()
  return history
}
