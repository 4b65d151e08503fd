/**
 * Texts for the login form, its captcha prompt and success dialog.
 */
export const login = {
  title: 'Login',
  dialog: 'Login successful',
  getNote: 'Please enter the captcha code',
  send: 'Send',
}
