require('./scripts/standIn.cjs')

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
)
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))

// These ask for their native parts as they load. A test tells the calls what to answer: jest.mocked(…).
jest.mock('@sbaiahmed1/react-native-biometrics', () => ({
  isSensorAvailable: jest.fn(async () => ({ available: false })),
  authenticateWithOptions: jest.fn(),
  createKeys: jest.fn(),
  signWithOptions: jest.fn(),
}))
jest.mock('@preeternal/react-native-cookie-manager', () => ({
  get: jest.fn(async () => ({})),
  clearAll: jest.fn(async () => true),
  clearByName: jest.fn(async () => true),
  set: jest.fn(async () => true),
}))
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {
    configure: jest.fn(),
    hasPlayServices: jest.fn(async () => true),
    signIn: jest.fn(async () => ({ type: 'cancelled', data: null })),
    signOut: jest.fn(async () => null),
  },
  statusCodes: {},
}))
jest.mock('expo-apple-authentication', () => ({
  isAvailableAsync: jest.fn(async () => false),
  signInAsync: jest.fn(),
  AppleAuthenticationScope: { FULL_NAME: 0, EMAIL: 1 },
}))
jest.mock('expo-camera', () => {
  const permission = { granted: true, canAskAgain: true, status: 'granted' }
  const ask = jest.fn(async () => permission)
  return {
    CameraView: 'CameraView',
    Camera: { requestCameraPermissionsAsync: ask, getCameraPermissionsAsync: ask },
    useCameraPermissions: () => [permission, ask, ask],
    scanFromURLAsync: jest.fn(async () => []),
  }
})
jest.mock('expo-media-library', () => ({
  requestPermissionsAsync: jest.fn(async () => ({ granted: true })),
  Asset: { create: jest.fn(async () => ({})) },
}))
jest.mock('expo-notifications', () => ({
  requestPermissionsAsync: jest.fn(async () => ({ granted: false })),
  getDevicePushTokenAsync: jest.fn(async () => ({ data: '' })),
  setNotificationHandler: jest.fn(),
  addNotificationReceivedListener: () => ({ remove() {} }),
}))
jest.mock('react-native-webview', () => ({ __esModule: true, default: 'WebView', WebView: 'WebView' }))
jest.mock('react-native-view-shot', () => ({ captureRef: jest.fn(async () => 'file:///picture.png') }))

restoreNetwork()

// The limit of one wait. On a busy machine a second, the default, is soon over.
require('@testing-library/react-native/build/config').configure({ asyncUtilTimeout: 30_000 })

// The preset's is a mock, which keeps a record of every call. React asks for the time at each component it draws.
performance.now = Date.now
// Jest raises it to 100, and React's development build takes a stack for every element.
Error.stackTraceLimit = 15

// Node 20 has no WebSocket of its own.
global.WebSocket ??= require('ws')

// A phone has it; without it echarts takes the tests for a browser.
global.self ??= global
