/**
 * General Simplified Chinese texts; a {{count}} of 30 makes secDown end in '30s'.
 */
export const app = {
  save: '保存',
  cancel: '取消',
  confirm: '确认',
  getCode: '获取验证码',
  secDown: '发送新验证码 {{count}}s',
  ok: '确定',
  copySuccessfully: '复制成功',
  noMoreData: '没有更多数据了',
  demo: '模拟',
  delete: '删除',
  drawingFailed: '出了点问题，暂时无法显示。',
  tryAgain: '重试',
}
