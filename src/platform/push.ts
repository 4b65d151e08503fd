import * as Notifications from 'expo-notifications'

export type Message = { title: string; body: string }

export type PushLayer = {
  askPermission(): Promise<boolean>
  /** The device's push token, or an empty text where there is none. */
  token(): Promise<string>
  /** Messages that arrive while the app is in front. Returns what ends it. */
  onMessage(take: (message: Message) => void): () => void
  show(message: Message, channel: { id: string; name: string }): Promise<void>
}

export const push: PushLayer = {
  async askPermission() {
    return (await Notifications.requestPermissionsAsync()).granted
  },
  async token() {
    return String((await Notifications.getDevicePushTokenAsync()).data)
  },
  onMessage(take) {
    const subscription = Notifications.addNotificationReceivedListener(({ request }) => {
      // What the app itself shows comes by here too.
      if (request.trigger && 'type' in request.trigger && request.trigger.type === 'push') {
        take({ title: request.content.title ?? '', body: request.content.body ?? '' })
      }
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
