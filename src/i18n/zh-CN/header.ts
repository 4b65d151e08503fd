/**
 * Simplified Chinese header labels, with time zone and theme texts under setting.
 */
export const header = {
  settings: '设置',
  unread: '未读消息',
  loginRegister: '登录/注册',
  setting: {
    timeZone: '时区设置',
    themeMode: 'Theme mode setting',
    dark: '黑暗模式',
    light: '灯光模式',
  },
}
