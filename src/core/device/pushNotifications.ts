import { type Message, push } from '@/platform/push'
import { Storage } from '../Storage'

const channel = { id: 'default', name: 'Default Channel' }
const attemptPeriod = 3000
const maxAttempts = 4

let isGranted = false
let token = ''
let attempts = 0

export async function checkApplicationNotificationPermission() {
  isGranted = await push.askPermission()
}

export const getPermission = () => isGranted

/** The device's push token. */
export async function getFcmToken(): Promise<string> {
  token = ''
  token = await push.token().catch(() => '')
  if (token) Storage.setFcmToken(token)
  return token
}

/** Shows messages that arrive in the foreground. Returns an unsubscribe function. */
export const registerListenerWithFCM = () =>
  push.onMessage((message: Message) => {
    if (message.title && message.body) push.show(message, channel).catch(() => {})
  })

/** Sets up push messages, with a few retries: the token may not be available at once. */
export function fcmInit() {
  let isWaiting = false
  const timer = setInterval(async () => {
    // The permission prompt may stay open for a long time.
    if (isWaiting) return
    isWaiting = true
    attempts += 1
    if (attempts >= maxAttempts) clearInterval(timer)
    await checkApplicationNotificationPermission().catch(() => {})
    isWaiting = false
    if (!isGranted) clearInterval(timer)
    else if (!token) getFcmToken()
    else {
      registerListenerWithFCM()
      clearInterval(timer)
    }
  }, attemptPeriod)
}
