// The Android SDK from its usual folder, unless the environment names another, and a Java that can build the app.
const { spawnSync } = require('node:child_process')
const { existsSync } = require('node:fs')
const { homedir } = require('node:os')
const path = require('node:path')

const { LOCALAPPDATA = '', ProgramFiles = '' } = process.env
const inHome = (...parts) => path.join(homedir(), ...parts)
const mac = (folder) => path.join(folder, 'Android Studio.app/Contents/jbr/Contents/Home')

const usual = {
  darwin: { sdk: [inHome('Library/Android/sdk')], java: [mac('/Applications'), mac(inHome('Applications'))] },
  linux: {
    sdk: [inHome('Android/Sdk')],
    java: [
      '/opt/android-studio/jbr',
      '/usr/local/android-studio/jbr',
      inHome('android-studio/jbr'),
      '/snap/android-studio/current/jbr',
      inHome('.local/share/JetBrains/Toolbox/apps/android-studio/jbr'),
    ],
  },
  win32: {
    sdk: [path.join(LOCALAPPDATA, 'Android/Sdk')],
    java: [path.join(ProgramFiles, 'Android/Android Studio/jbr')],
  },
}[process.platform]

/**
 * The folder of a Java with a compiler, or of the one on the path, if it can build the app: React Native needs Java 17, and
 * takes a warning of Java 24 and later for an error.
 */
function usableJava(folder) {
  const compiler = folder ? path.join(folder, 'bin/javac') : 'javac'
  // The "javac" on a Mac's path would start that of JAVA_HOME.
  const env = { ...process.env, JAVA_HOME: undefined }
  const options = ['-J-XshowSettings:properties', '-version']
  const { stderr } = spawnSync(compiler, options, { env, encoding: 'utf8' })
  const property = (name) => stderr?.match(`\\b${name} = (.+)`)?.[1]
  const version = Number.parseInt(property('java.version'), 10)
  return version >= 17 && version <= 23 ? folder || property('java.home') : undefined
}

const advice = {
  sdk: 'Install Android Studio and open it once: it brings the Android SDK.',
  java: 'Install Java 17 (https://adoptium.net), and name its folder in JAVA_HOME. Android Studio has a newer one.',
}

function findAndroidTools() {
  const { env } = process
  const sdk = env.ANDROID_HOME || env.ANDROID_SDK_ROOT || usual?.sdk.find(existsSync)
  let java
  for (const folder of [env.JAVA_HOME, '', ...(usual?.java ?? [])]) java ||= usableJava(folder)
  if (!sdk || !java) {
    console.error(sdk ? advice.java : advice.sdk)
    process.exit(1)
  }
  env.ANDROID_HOME = sdk
  env.JAVA_HOME = java
}

module.exports = { findAndroidTools }
