/*
 * Checks `push` against a simulated phone. A notification first goes to the listeners, then the
 * handler decides whether its banner shows, and the titles shown are collected. Notifications that
 * the app schedules itself take the same path, so showing a message from a listener leads back to
 * that listener.
 */
import type { NotificationHandler, NotificationRequest } from 'expo-notifications'
import { Platform } from 'react-native'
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
/**
 * The mock reads `module` on each call, so a case can change it after `push` has been loaded.
 */
const mockFirebase = { module: null as object | null }
jest.mock('expo', () => ({ requireOptionalNativeModule: () => mockFirebase.module }))
jest.mock('expo-notifications', () => ({
  requestPermissionsAsync: async () => ({ granted: true }),
  getDevicePushTokenAsync: async () => ({ data: 'own' }),
  AndroidImportance: {},
  setNotificationChannelAsync: async () => {},
  setNotificationHandler: (handler: NotificationHandler) => {
    mockPhone.handler = handler
  },
  addNotificationReceivedListener: (listener: Listener) => mockPhone.listeners.push(listener),
  // The null trigger tells a local notification from a remote one, whose trigger has the type
  // "push".
  scheduleNotificationAsync: ({ content }: NotificationRequest) => arrive({ content, trigger: null }),
}))

it('shows a message that arrives while the app is in front, once', async () => {
  push.onMessage((message) => push.show(message, { id: 'default', name: 'Default Channel' }))
  await arrive({ content: { title: 'Order filled', body: '0.1 BTC' }, trigger: { type: 'push' } })
  // `arrive` doesn't wait for what listeners start, so this lets the notification scheduled by
  // `show` get through before the count.
  await new Promise((resolve) => setTimeout(resolve, 0))
  expect(mockPhone.shown).toEqual(['Order filled'])
})

// Each row has the system, the Firebase module, then the expected permission and token. On iOS the
// phone's own token "own" is exchanged through `tokenFor`; without the module the result is false
// and empty, although the mocked system would grant permission.
it.each([
  ['android', null, true, 'own'],
  ['ios', { tokenFor: async (own: string) => `firebase of ${own}` }, true, 'firebase of own'],
  ['ios', null, false, ''],
] as const)(
  'registers a token that Firebase knows, or none: %s, %j',
  async (system, module, isAsked, token) => {
    const platform = jest.replaceProperty(Platform, 'OS', system)
    mockFirebase.module = module
    expect([await push.askPermission(), await push.token()]).toEqual([isAsked, token])
    platform.restore()
  },
)
