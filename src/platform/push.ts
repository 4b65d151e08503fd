import { requireOptionalNativeModule } from 'expo'
import * as Notifications from 'expo-notifications'
import { Platform } from 'react-native'

export type Message = { title: string; body: string }

export type PushLayer = {
  /** Whether the device can have a token. */
  isAvailable(): boolean
  askPermission(): Promise<boolean>
  /** Firebase's token of the device, or an empty text where there is none. */
  token(): Promise<string>
  /** Subscribes to messages that arrive in the foreground. Returns an unsubscribe function. */
  onMessage(take: (message: Message) => void): () => void
  show(message: Message, channel: { id: string; name: string }): Promise<void>
}

type Firebase = { tokenFor(appleToken: string): Promise<string> }

/** The exchange sends through Firebase, which iPhones have only in builds that name its file. */
const iosFirebase = () => requireOptionalNativeModule<Firebase>('FirebaseToken')
const isIos = () => Platform.OS === 'ios'

const isPush = ({ trigger }: Notifications.NotificationRequest) =>
  !!trigger && 'type' in trigger && trigger.type === 'push'

export const push: PushLayer = {
  isAvailable: () => !isIos() || !!iosFirebase(),
  async askPermission() {
    if (!push.isAvailable()) return false
    return (await Notifications.requestPermissionsAsync()).granted
  },
  async token() {
    const token = String((await Notifications.getDevicePushTokenAsync()).data)
    return isIos() ? (iosFirebase()?.tokenFor(token) ?? '') : token
  },
  onMessage(take) {
    // The app's own notifications pass through this handler too, and must be allowed in the foreground.
    Notifications.setNotificationHandler({
      async handleNotification({ request }) {
        const isOwn = !isPush(request)
        return {
          shouldShowBanner: isOwn,
          shouldShowList: isOwn,
          shouldPlaySound: false,
          shouldSetBadge: false,
        }
      },
    })
    const subscription = Notifications.addNotificationReceivedListener(({ request }) => {
      const { title, body } = request.content
      if (isPush(request)) take({ title: title ?? '', body: body ?? '' })
    })
    return () => subscription.remove()
  },
  async show(message, channel) {
    await Notifications.setNotificationChannelAsync(channel.id, {
      name: channel.name,
      importance: Notifications.AndroidImportance.HIGH,
    })
    await Notifications.scheduleNotificationAsync({ content: message, trigger: { channelId: channel.id } })
  },
}
