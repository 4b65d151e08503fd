/**
 * Portuguese login title, success message, code prompt and send label.
 */
export const login = {
  title: 'Login',
  dialog: 'Login bem-sucedido',
  getNote: 'Por favor insira o código captcha',
  send: 'Enviar',
}
