import type { ImageRequireSource } from 'react-native'

/** The pictures of the sign-in screens; three pixels make a point. */
export const LoginImages = {
  logo: require('./login/logo.png'),
  google: require('./login/google.png'),
  twitter: require('./login/twitter.png'),
  facebook: require('./login/facebook.png'),
  emailActive: require('./login/email_active.png'),
  emailInactive: require('./login/email_inactive.png'),
  mobileActive: require('./login/mobile_active.png'),
  mobileInactive: require('./login/mobile_inactive.png'),
  visibleOn: require('./login/visibility_on.png'),
  visibleOff: require('./login/visibility_off.png'),
} satisfies Record<string, ImageRequireSource>
