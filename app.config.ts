import type { ExpoConfig } from 'expo/config'
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withEntitlementsPlist,
  withPodfile,
} from 'expo/config-plugins'

const version = process.env.EXPO_PUBLIC_APP_VERSION || '1.0.0'
const updatesUrl = process.env.UPDATES_URL
const googleServicesFile = process.env.GOOGLE_SERVICES_FILE || undefined
const iosServicesFile = process.env.GOOGLE_SERVICES_IOS_FILE || undefined
const domain = process.env.EXPO_PUBLIC_DOMAIN
// `npm run android` and `npm run ios` name it only when they build.
const isStandIn = !domain || domain.startsWith('http://')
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
    googleServicesFile: iosServicesFile,
    infoPlist: {
      NSFaceIDUsageDescription: 'Confirms sign-in and withdrawals with your face.',
      ...(isStandIn && { NSLocalNetworkUsageDescription: 'Reaches the stand-in exchange on your computer.' }),
      // Firebase gets Apple's token from us, and needn't listen for it.
      ...(iosServicesFile && { FirebaseAppDelegateProxyEnabled: false }),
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
    // A phone held sideways would tell no height of its status bar.
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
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
const withPaidRights: ConfigPlugin = (app) =>
  withEntitlementsPlist(app, (file) => {
    if (!iosServicesFile) delete file.modResults['aps-environment']
    if (process.env.EXPO_PUBLIC_APPLE_SIGN_IN !== 'true')
      delete file.modResults['com.apple.developer.applesignin']
    return file
  })

/** Without it, only debug builds for Android reach an address that begins with "http:". */
const withPlainTraffic: ConfigPlugin = (app) =>
  withAndroidManifest(app, (file) => {
    const { $: application } = AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults)
    application['android:usesCleartextTraffic'] = 'true'
    return file
  })

/** Links `src/platform/firebase`, which Expo doesn't look for there by itself. */
const withFirebase: ConfigPlugin = (app) =>
  withPodfile(app, (file) => {
    const link = "use_expo_modules!(searchPaths: [File.expand_path('../src/platform', __dir__)])"
    file.modResults.contents = file.modResults.contents.replace(/use_expo_modules!$/m, link)
    return file
  })

let app = withPaidRights(config)
if (isStandIn) app = withPlainTraffic(app)
if (iosServicesFile) app = withFirebase(app)
export default app
