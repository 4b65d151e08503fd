/**
 * Simplified Chinese login title, success message, code prompt and send label.
 */
export const login = {
  title: '登录',
  dialog: '登录成功',
  getNote: '请输入验证码',
  send: '发送',
}
