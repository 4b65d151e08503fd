import type { ExpoConfig } from 'expo/config'

const version = process.env.EXPO_PUBLIC_APP_VERSION || '1.0.0'
const updatesUrl = process.env.UPDATES_URL

export default {
  name: 'yavro',
  slug: 'yavro',
  scheme: 'yavro',
  version,
  runtimeVersion: version,
  // New code over the air, for builds that name a service. The library itself confirms a bundle that started well.
  updates: updatesUrl ? { url: updatesUrl } : { enabled: false },
  userInterfaceStyle: 'dark',
  backgroundColor: '#000000',
  ios: {
    bundleIdentifier: 'com.yavro.app',
    infoPlist: { NSFaceIDUsageDescription: 'Confirms sign-in and withdrawals with your face.' },
  },
  android: { package: 'com.yavro.app', permissions: ['USE_BIOMETRIC'] },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    'expo-font',
    'expo-secure-store',
    'expo-notifications',
    'expo-web-browser',
    'expo-localization',
    [
      'expo-image-picker',
      {
        cameraPermission: 'Takes your profile picture.',
        photosPermission: 'Lets you choose your profile picture.',
        microphonePermission: false,
      },
    ],
  ],
} satisfies ExpoConfig
