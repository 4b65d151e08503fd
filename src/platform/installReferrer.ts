import * as Application from 'expo-application'
import { Platform } from 'react-native'

/** What the app store knows of where the installation came from. Rejects where there is no such store. */
export async function installReferrer(): Promise<string> {
  if (Platform.OS !== 'android') throw new Error('Only the store of Android phones tells')
  return Application.getInstallReferrerAsync()
}
