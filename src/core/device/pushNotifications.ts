import { type Message, push } from '@/platform/push'
import { Storage } from '../Storage'

const channel = { id: 'default', name: 'Default Channel' }
const attemptPeriod = 3000
const mostAttempts = 4

let isGranted = false
let token = ''
let attempts = 0

export async function checkApplicationNotificationPermission() {
  isGranted = await push.askPermission()
}

export const getPermission = () => isGranted

/** The device's token, by which our servers send it messages. */
export async function getFcmToken(): Promise<string> {
  token = ''
  token = await push.token().catch(() => '')
  if (token) Storage.setFcmToken(token)
  return token
}

/** Shows messages that arrive while the app is in front. Returns what ends it. */
export const registerListenerWithFCM = () =>
  push.onMessage((message: Message) => {
    if (message.title && message.body) push.show(message, channel).catch(() => {})
  })

/** Sets push messages up in a few attempts: the token may take its time. */
export function fcmInit() {
  let isWaiting = false
  const timer = setInterval(async () => {
    // The question for the permission may stay open for long.
    if (isWaiting) return
    isWaiting = true
    attempts += 1
    if (attempts >= mostAttempts) clearInterval(timer)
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
