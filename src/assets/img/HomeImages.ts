import type { ImageRequireSource } from 'react-native'

/** `profile` is the default avatar. */
export const HomeImages = {
  profile: require('./home/profile.png') as ImageRequireSource,
}
