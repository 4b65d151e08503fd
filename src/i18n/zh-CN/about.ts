/**
 * Simplified Chinese labels for legal pages; termsDesc1 and termsDesc2 are sentence fragments.
 */
export const about = {
  aboutUs: '关于我们',
  privacyPolicy: '免责与隐私声明',
  riskWarning: '风险提示',
  termOfService: '用户协议',
  termsDesc1: '我已阅读Yavro的',
  termsDesc2: '和',
}
