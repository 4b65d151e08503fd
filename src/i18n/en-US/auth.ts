/**
 * English texts for signing in and the profile picture. Translations must keep the names `place`
 * and `thirdParty` in the braces, since values are filled in by name.
 */
export const auth = {
  newPicture: 'New picture',
  digit: 'Digit {{place}}',
  providerUnavailable: '{{thirdParty}} sign-in is not available on this device',
  continueWith: 'Continue with {{thirdParty}}',
  codeForOtherEmail: 'Get a code for this email address first',
}
