/**
 * English texts about the app and its legal pages. `termsDesc1` and `termsDesc2` are fragments of
 * one sentence, so a translation must make them fit together.
 */
export const about = {
  aboutUs: 'About Us',
  privacyPolicy: 'Privacy Policy',
  riskWarning: 'Risk Warning',
  termOfService: 'Terms of Service',
  termsDesc1: "I have read and agree to Yavro's",
  termsDesc2: 'and',
}
