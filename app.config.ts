import type { ExpoConfig } from 'expo/config'
import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withAndroidManifest,
  withAppBuildGradle,
  withEntitlementsPlist,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
  withPodfile,
} from 'expo/config-plugins'

const version = process.env.EXPO_PUBLIC_APP_VERSION || '1.0.0'
/** Both shops refuse a number that they have had. */
const buildNumber = Number(process.env.BUILD_NUMBER || 1)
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

/** What iPhones say when they ask for these rights, in the app's other languages. */
const locales: ExpoConfig['locales'] = {
  'pt-BR': {
    ios: {
      NSCameraUsageDescription: 'Lê códigos QR e tira a foto do seu perfil.',
      NSFaceIDUsageDescription: 'Confirma logins e saques com o seu rosto.',
      NSPhotoLibraryUsageDescription: 'Permite escolher a foto do perfil ou uma imagem com um código QR.',
      NSPhotoLibraryAddUsageDescription: 'Salva as imagens que você pedir.',
    },
  },
  'zh-Hans': {
    ios: {
      NSCameraUsageDescription: '用于扫描二维码和拍摄头像。',
      NSFaceIDUsageDescription: '用于通过面容确认登录和提现。',
      NSPhotoLibraryUsageDescription: '用于选择头像或带有二维码的图片。',
      NSPhotoLibraryAddUsageDescription: '用于保存您选择保存的图片。',
    },
  },
}

const config: ExpoConfig = {
  name: 'Yavro',
  slug: 'yavro',
  scheme: 'yavro',
  version,
  runtimeVersion: version,
  // New code over the air, for builds that name a service. The library itself confirms a bundle that started well.
  updates: updatesUrl ? { url: updatesUrl } : { enabled: false },
  userInterfaceStyle: 'dark',
  backgroundColor: '#000000',
  locales,
  icon: `${pictures}/icon.png`,
  ios: {
    bundleIdentifier: 'com.yavro.app',
    buildNumber: `${buildNumber}`,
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
    versionCode: buildNumber,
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
    // Built with Xcode 27, an app without scenes closes as it starts on iOS 27. From SDK 58 on, all apps have them.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    'expo-font',
    'expo-secure-store',
    // Android draws its shape alone. The launcher's icon would be a plain square.
    ['expo-notifications', { icon: `${pictures}/splash.png` }],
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

const withManifest: ConfigPlugin = (app) =>
  withAndroidManifest(app, (file) => {
    const { $: application } = AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults)
    // In Arabic or Hebrew a phone would mirror every screen, but not the sliders and charts.
    application['android:supportsRtl'] = 'false'
    // Without it, only debug builds reach an address that begins with "http:".
    if (isStandIn) application['android:usesCleartextTraffic'] = 'true'
    // Emulators check memory for some starts, and the script engine then ends the app.
    Object.assign(application, { 'android:gwpAsanMode': 'never' })
    return file
  })

/** Adds code behind a line of a native file, in place of what an earlier run added. */
const addCode = (src: string, anchor: RegExp, tag: string, newSrc: string) =>
  CodeGenerator.mergeContents({ src, anchor, tag, newSrc, offset: 1, comment: '//' }).contents

const bundleAlways = `tasks.configureEach { task ->
    if (task.name in ['createBundleReleaseJsAndAssets', 'createReleaseUpdatesResources']) task.outputs.upToDateWhen { false }
}`

/** Gradle sees no change of settings, texts or pictures, and would build the next release with the old ones. */
const withFreshBundle: ConfigPlugin = (app) =>
  withAppBuildGradle(app, (file) => {
    const { contents } = file.modResults
    file.modResults.contents = addCode(
      contents,
      /^apply plugin: "com\.facebook\.react"$/,
      'fresh-bundle',
      bundleAlways,
    )
    return file
  })

/** With the usual memory a release build fails. Kotlin's own process takes as much again. */
const withBuildMemory: ConfigPlugin = (app) =>
  withGradleProperties(app, (file) => {
    const memory = '-Xmx3072m -XX:MaxMetaspaceSize=1536m'
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(file.modResults, 'org.gradle.jvmargs', memory)
    return file
  })

/**
 * The start picture fades out by an animation of its library. On Android 12 and 13 it never ends if the user has left the
 * app meanwhile, and the picture stays over the app. Without the animation, Android removes the picture itself.
 */
const withoutStuckPicture: ConfigPlugin = (app) =>
  withMainActivity(app, (file) => {
    const { contents } = file.modResults
    const clear = '    if (Build.VERSION.SDK_INT >= 31) splashScreen.clearOnExitAnimationListener()'
    file.modResults.contents = addCode(contents, /^ *super\.onCreate\(null\)$/, 'start-picture', clear)
    return file
  })

const sendOnce = `
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      val connections = okhttp3.ConnectionPool()
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder().addInterceptor { chain ->
        val request = chain.request()
        if (movesMoney(request)) connections.evictAll()
        chain.proceed(request.newBuilder().method(request.method, request.body?.let(::SentOnce)).build())
      }.addNetworkInterceptor { chain ->
        val request = chain.request()
        if (movesMoney(request) && !sentCalls.add(chain.call())) throw java.net.ProtocolException("Sent already")
        chain.proceed(request)
      }.connectionPool(connections).pingInterval(30, java.util.concurrent.TimeUnit.SECONDS).build()
    }`
const sentOnce = `
private class SentOnce(private val body: okhttp3.RequestBody) : okhttp3.RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}

private val moneyPaths =
  listOf("/contractAsset/transfer/in", "/contractAsset/transfer/out", "/walletTrans/apply", "/adjustPositionMargin")
private fun movesMoney(request: okhttp3.Request) = moneyPaths.any { request.url.encodedPath.endsWith(it) }
private val sentCalls =
  java.util.Collections.synchronizedSet(java.util.Collections.newSetFromMap(java.util.WeakHashMap<okhttp3.Call, Boolean>()))
`

/**
 * When a connection breaks, Android's network library sends the request again by itself, and an order could be placed
 * twice. It leaves a body alone that says it can be written only once.
 *
 * Some money moves by GET, without a body. Such a request is stopped when it comes by again. It takes a fresh
 * connection, since it would be lost on an idle one that the server has closed.
 *
 * By HTTP/2 all requests share one connection. After a change of network it is dead, and only an unanswered ping tells.
 */
const withOrdersSentOnce: ConfigPlugin = (app) =>
  withMainApplication(app, (file) => {
    const [start, end, ...more] = file.modResults.contents.split(/(?<=^ *loadReactNative\(this\)$)/m)
    if (!end || more.length) throw new Error('MainApplication.kt has no place for its network client')
    if (!end.includes('SentOnce')) file.modResults.contents = start + sendOnce + end + sentOnce
    return file
  })

/** Links `src/platform/firebase`, which Expo doesn't look for there by itself. */
const withFirebase: ConfigPlugin = (app) =>
  withPodfile(app, (file) => {
    const link = "use_expo_modules!(searchPaths: [File.expand_path('../src/platform', __dir__)])"
    file.modResults.contents = file.modResults.contents.replace(/use_expo_modules!$/m, link)
    return file
  })

const plugins = [
  withPaidRights,
  withManifest,
  withFreshBundle,
  withBuildMemory,
  withoutStuckPicture,
  withOrdersSentOnce,
  ...(iosServicesFile ? [withFirebase] : []),
]
export default plugins.reduce((app, plugin) => plugin(app), config)
