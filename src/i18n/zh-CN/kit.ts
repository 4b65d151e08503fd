export const kit = {
  back: '返回',
  close: '关闭',
  clear: '清除',
  copy: '复制',
  showPassword: '显示密码',
}
