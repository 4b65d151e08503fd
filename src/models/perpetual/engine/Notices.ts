import { createElement } from 'react'
import { Icon } from '@/assets/Icon'
import { currentLogin } from '@/core/net/currentLogin'
import { background } from '@/core/timing/background'
import { type Notice, orderPlaced, settingsChanged } from './positionEvents'

export type Toast = (text: string, ...look: never[]) => void
export type Translate = (key: string, values?: Record<string, unknown>) => string

const noticeWait = 1500
/** For so long an order may still hear of its success. Milliseconds. */
const longestNews = 10_000

const renderLeadingIcon = () =>
  createElement(Icon, { name: 'fa-light fa-circle-check', color: '#EEEEEE', size: 20 })

/** Tells the user what the exchange did with an order or a position. */
export class Notices {
  private failureTime = Number.NEGATIVE_INFINITY

  constructor(
    private readonly toastMsgShow?: Toast,
    private readonly toastWithIcon?: Toast,
    private readonly t?: Translate,
  ) {}

  /** No notice names its order: after a failure, the late success of an order or setting before would be taken for that of this one. */
  noteOrder(isAccepted: boolean) {
    this.failureTime = isAccepted ? Number.NEGATIVE_INFINITY : performance.now()
  }

  /** Waits a moment first, so that the lists already show what the notice says. */
  show({ key, values, hasIcon }: Notice, wait = noticeWait) {
    const isSameUser = currentLogin()
    const heard = performance.now()
    background.later(() => {
      const isOfOrderBefore = key === orderPlaced && performance.now() - this.failureTime < longestNews
      const isOfSettingBefore = key === settingsChanged && this.failureTime > heard
      if (!isSameUser() || isOfOrderBefore || isOfSettingBefore) return
      const text = this.t?.(key, values) ?? key
      if (hasIcon) this.toastWithIcon?.(text, { renderLeadingIcon } as never)
      else this.toastMsgShow?.(text)
    }, wait)
  }
}
