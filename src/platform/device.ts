import Constants from 'expo-constants'
import { randomUUID } from 'expo-crypto'
import * as Device from 'expo-device'
import { getLocales } from 'expo-localization'

export const device = {
  userAgent: async (): Promise<string> => (await Constants.getWebViewUserAgentAsync()) ?? '',
  /** The name its owner gave it, else its model, else its system. */
  name: (): string =>
    Device.deviceName || Device.modelName || [Device.osName, Device.osVersion].join(' ').trim(),
  uuid: (): string => randomUUID(),
  statusBarHeight: Constants.statusBarHeight ?? 0,
  /** The user's languages, the preferred one first, such as "pt-BR". */
  languages: (): string[] => getLocales().map((locale) => locale.languageTag),
}
