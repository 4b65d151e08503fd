import type { ExpoConfig } from 'expo/config'
import { withEntitlementsPlist } from 'expo/config-plugins'

const version = process.env.EXPO_PUBLIC_APP_VERSION || '1.0.0'
const updatesUrl = process.env.UPDATES_URL
const googleServicesFile = process.env.GOOGLE_SERVICES_FILE || undefined
const isStandIn = !!process.env.EXPO_PUBLIC_DOMAIN?.startsWith('http://')
const googleIosClientId = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID

const signInPlugins: NonNullable<ExpoConfig['plugins']> = []
if (process.env.EXPO_PUBLIC_APPLE_SIGN_IN === 'true') signInPlugins.push('expo-apple-authentication')
if (googleIosClientId) {
  // Google comes back to an iPhone app through its client id, read backwards. Android needs no plugin.
  const iosUrlScheme = googleIosClientId.split('.').reverse().join('.')
  signInPlugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }])
}

const pictures = './src/assets/img/app'
const cameraPermission = 'Scans QR codes and takes your profile picture.'
const photosPermission = 'Lets you choose your profile picture, or a picture with a QR code.'

const config: ExpoConfig = {
  name: 'yavro',
  slug: 'yavro',
  scheme: 'yavro',
  version,
  runtimeVersion: version,
  // New code over the air, for builds that name a service. The library itself confirms a bundle that started well.
  updates: updatesUrl ? { url: updatesUrl } : { enabled: false },
  userInterfaceStyle: 'dark',
  backgroundColor: '#000000',
  icon: `${pictures}/icon.png`,
  ios: {
    bundleIdentifier: 'com.yavro.app',
    infoPlist: {
      NSFaceIDUsageDescription: 'Confirms sign-in and withdrawals with your face.',
      ...(isStandIn && { NSLocalNetworkUsageDescription: 'Reaches the stand-in exchange on your computer.' }),
    },
  },
  android: {
    package: 'com.yavro.app',
    adaptiveIcon: {
      foregroundImage: `${pictures}/adaptiveIcon.png`,
      monochromeImage: `${pictures}/adaptiveIcon.png`,
      backgroundColor: '#121212',
    },
    googleServicesFile,
    permissions: ['USE_BIOMETRIC'],
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  web: { bundler: 'metro', output: 'single', favicon: `${pictures}/favicon.png` },
  plugins: [
    'expo-font',
    'expo-secure-store',
    'expo-notifications',
    'expo-web-browser',
    'expo-localization',
    ...signInPlugins,
    ['expo-splash-screen', { image: `${pictures}/splash.png`, imageWidth: 160, backgroundColor: '#000000' }],
    ['expo-image-picker', { cameraPermission, photosPermission, microphonePermission: false }],
    ['expo-camera', { cameraPermission, microphonePermission: false, recordAudioAndroid: false }],
    [
      'expo-media-library',
      {
        photosPermission,
        savePhotosPermission: 'Saves the pictures that you ask it to.',
        granularPermissions: [],
      },
    ],
  ],
}

// Expo adds these for every installed library, and only a paid Apple account can sign an app that has them.
export default withEntitlementsPlist(config, (app) => {
  if (process.env.IOS_PUSH !== 'true') delete app.modResults['aps-environment']
  if (process.env.EXPO_PUBLIC_APPLE_SIGN_IN !== 'true')
    delete app.modResults['com.apple.developer.applesignin']
  return app
})
