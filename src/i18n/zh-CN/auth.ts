/**
 * Simplified Chinese sign-in texts; a {{place}} of 2 gives '第 2 位数字'.
 */
export const auth = {
  newPicture: '换一张图片',
  digit: '第 {{place}} 位数字',
  providerUnavailable: '此设备不支持 {{thirdParty}} 登录',
  continueWith: '使用 {{thirdParty}} 继续',
  codeForOtherEmail: '请先获取该邮箱的验证码',
}
