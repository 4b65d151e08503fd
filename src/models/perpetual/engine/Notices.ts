import { createElement } from 'react'
import { Icon } from '@/assets/Icon'
import { currentLogin } from '@/core/net/currentLogin'
import { background } from '@/core/timing/background'
import type { Notice } from './positionEvents'

export type Toast = (text: string, ...look: never[]) => void
export type Translate = (key: string, values?: Record<string, unknown>) => string

const noticeWait = 1500

const renderLeadingIcon = () =>
  createElement(Icon, { name: 'fa-light fa-circle-check', color: '#EEEEEE', size: 20 })

/** Tells the user what the exchange did with an order or a position. */
export class Notices {
  constructor(
    private readonly toastMsgShow?: Toast,
    private readonly toastWithIcon?: Toast,
    private readonly t?: Translate,
  ) {}

  /** Waits a moment first, so that the lists already show what the notice says. */
  show({ key, values, hasIcon }: Notice, wait = noticeWait) {
    const isSameUser = currentLogin()
    background.later(() => {
      if (!isSameUser()) return
      const text = this.t?.(key, values) ?? key
      if (hasIcon) this.toastWithIcon?.(text, { renderLeadingIcon } as never)
      else this.toastMsgShow?.(text)
    }, wait)
  }
}
