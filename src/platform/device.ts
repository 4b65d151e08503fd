import Constants from 'expo-constants'
import { randomUUID } from 'expo-crypto'
import * as Device from 'expo-device'
import { getLocales } from 'expo-localization'
import { initialWindowMetrics } from 'react-native-safe-area-context'

let userAgent: Promise<string> | undefined

/** Some Android phones have their model's Chinese name in it, and no request with such a header leaves a phone. */
const asHeader = (text: string | null) => (text ?? '').replace(/[^ -~]/g, '')

export const device = {
  /** Cached: iOS creates a whole web view to read it, and every request needs it. */
  userAgent: (): Promise<string> => {
    userAgent ??= Constants.getWebViewUserAgentAsync().then(asHeader, () => '')
    return userAgent
  },
  /** The name its owner gave it, else its model, else its system. */
  name: (): string =>
    Device.deviceName || Device.modelName || [Device.osName, Device.osVersion].join(' ').trim(),
  uuid: (): string => randomUUID(),
  /** On new iPhones the system may tell 0, or no number at all. */
  statusBarHeight: Constants.statusBarHeight || initialWindowMetrics?.insets.top || 0,
  /** The user's languages, the preferred one first, such as "pt-BR". */
  languages: (): string[] => getLocales().map((locale) => locale.languageTag),
}
