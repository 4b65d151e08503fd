/**
 * Portuguese header labels; the nested setting group holds the time zone and theme mode texts.
 */
export const header = {
  settings: 'Configurações',
  unread: 'Mensagens não lidas',
  loginRegister: 'Entrar/Registrar',
  setting: {
    timeZone: 'Configuração de fuso horário',
    themeMode: 'Configuração do modo tema',
    dark: 'Modo Escuro',
    light: 'Modo Claro',
  },
}
