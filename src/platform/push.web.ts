import type { PushLayer } from './push'

/** A browser page shows notifications of its own, but has no push token that our servers could use. */
export const push: PushLayer = {
  async askPermission() {
    return 'Notification' in window && (await Notification.requestPermission()) === 'granted'
  },
  async token() {
    return ''
  },
  onMessage: () => () => {},
  async show({ title, body }) {
    if ('Notification' in window && Notification.permission === 'granted') new Notification(title, { body })
  },
}
