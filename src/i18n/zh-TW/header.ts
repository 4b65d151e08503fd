/**
 * Header texts, with the time zone and theme labels under setting.
 */
export const header = {
  loginRegister: 'Login/Register',
  setting: {
    timeZone: 'Time zone setting',
    themeMode: 'Theme mode setting',
    dark: 'Dark Mode',
    light: 'Light Mode',
  },
}
