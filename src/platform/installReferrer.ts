import * as Application from 'expo-application'
import { Platform } from 'react-native'

/** What the app store knows of where the installation came from; only Android's tells. */
export const installReferrer = async (): Promise<string> =>
  Platform.OS === 'android' ? Application.getInstallReferrerAsync() : ''
