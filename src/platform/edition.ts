import { Platform } from 'react-native'
import { buildConfig } from './buildConfig'

type Edition = {
  /** Whether its Android versions are counted on their own. */
  hasOwnVersions?: boolean
  /** What the server calls it on iOS, in banners and in reward tasks. */
  iosBannerTag: string
  iosTaskTag: string
}

/** The build editions by `APP_TYPE`. */
const editions: Record<string, Edition | undefined> = {
  '': { iosBannerTag: 'ios', iosTaskTag: 'ios' },
  ME: { iosBannerTag: 'ios', iosTaskTag: 'ios', hasOwnVersions: true },
  CH: { iosBannerTag: 'ch_ios', iosTaskTag: 'iosChina' },
}

const current = () => editions[buildConfig.APP_TYPE]

/** What depends on the edition that was built. The browser counts as Android. */
export const edition = {
  get hasOwnVersions() {
    return !!current()?.hasOwnVersions
  },
  /** An unknown edition has none, and so no banners. */
  get bannerTag() {
    return Platform.OS === 'ios' ? current()?.iosBannerTag : current() && 'android'
  },
  get taskTag() {
    return Platform.OS === 'ios' ? (current()?.iosTaskTag ?? 'ios') : 'android'
  },
}
