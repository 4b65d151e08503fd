/**
 * Simplified Chinese control labels; a {{number}} of 2 gives '第 2 页'.
 */
export const kit = {
  page: '第 {{number}} 页',
  back: '返回',
  close: '关闭',
  clear: '清除',
  copy: '复制',
  year: '年',
  month: '月',
  day: '日',
  loadAgain: '重试',
  showPassword: '显示密码',
}
