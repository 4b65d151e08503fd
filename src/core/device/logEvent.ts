import { Platform } from 'react-native'
import { type EventFacts, sendEvent } from '@/platform/eventLog'
import { InstallChannel } from '../config/InstallChannel'

/** Sends an analytics event. Callers need not await it. */
export const logEvent = (name: string, facts?: EventFacts): Promise<void> => sendEvent(name, facts)

/** Sends an ad-attribution event; on Android only for installations that came from that advertiser. */
export function fbLogEvent(name: string, facts?: EventFacts) {
  const isAttributed =
    Platform.OS === 'ios' || (Platform.OS === 'android' && InstallChannel.installChannel === 'facebook')
  if (isAttributed) sendEvent(name, facts)
}
