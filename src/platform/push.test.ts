import type { NotificationHandler, NotificationRequest } from 'expo-notifications'
import { push } from './push'

type Listener = (notification: { request: NotificationRequest }) => void

/** A phone with the app in the foreground: a notification shows only if the app allows it. */
const mockPhone = {
  shown: [] as unknown[],
  listeners: [] as Listener[],
  handler: null as NotificationHandler | null,
}
const arrive = async (request: object) => {
  const notification = { request } as never
  for (const listener of mockPhone.listeners) listener(notification)
  const leave = await mockPhone.handler?.handleNotification(notification)
  if (leave?.shouldShowBanner) mockPhone.shown.push((request as NotificationRequest).content.title)
}
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  setNotificationChannelAsync: async () => {},
  setNotificationHandler: (handler: NotificationHandler) => {
    mockPhone.handler = handler
  },
  addNotificationReceivedListener: (listener: Listener) => mockPhone.listeners.push(listener),
  scheduleNotificationAsync: ({ content }: NotificationRequest) => arrive({ content, trigger: null }),
}))

it('shows a message that arrives while the app is in front, once', async () => {
  push.onMessage((message) => push.show(message, { id: 'default', name: 'Default Channel' }))
  await arrive({ content: { title: 'Order filled', body: '0.1 BTC' }, trigger: { type: 'push' } })
  await new Promise((resolve) => setTimeout(resolve, 0))
  expect(mockPhone.shown).toEqual(['Order filled'])
})
