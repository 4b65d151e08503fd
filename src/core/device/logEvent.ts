import { Platform } from 'react-native'
import { type EventFacts, sendEvent } from '@/platform/eventLog'
import { InstallChannel } from '../config/InstallChannel'

/** Tells the analytics that the user did something. Nobody needs to wait for it. */
export const logEvent = (name: string, facts?: EventFacts): Promise<void> => sendEvent(name, facts)

/** Tells the advertiser's attribution; on Android only for installations that came through it. */
export function fbLogEvent(name: string, facts?: EventFacts) {
  const isAttributed =
    Platform.OS === 'ios' || (Platform.OS === 'android' && InstallChannel.installChannel === 'facebook')
  if (isAttributed) sendEvent(name, facts)
}
