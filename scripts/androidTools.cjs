// The Android SDK and Java from the usual folders of Android Studio, unless the environment names others.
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

function findAndroidTools() {
  const { env } = process
  const sdk = env.ANDROID_HOME || env.ANDROID_SDK_ROOT || usual?.sdk.find(existsSync)
  const java = env.JAVA_HOME || usual?.java.find(existsSync)
  if (sdk) env.ANDROID_HOME = sdk
  if (java) env.JAVA_HOME = java
  if (sdk && (java || spawnSync('java', ['-version']).status === 0)) return
  console.error('Install Android Studio and open it once: it brings the Android SDK and Java.')
  process.exit(1)
}

module.exports = { findAndroidTools }
