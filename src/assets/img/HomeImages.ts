import type { ImageRequireSource } from 'react-native'

/** `profile` stands in for a person without a picture. */
export const HomeImages = {
  profile: require('./home/profile.png') as ImageRequireSource,
}
