export const header = {
  settings: 'Settings',
  unread: 'Unread messages',
  loginRegister: 'Login/Register',
  setting: {
    timeZone: 'Time zone setting',
    themeMode: 'Theme mode setting',
    dark: 'Dark Mode',
    light: 'Light Mode',
  },
}
