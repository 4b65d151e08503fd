export const kit = {
  back: 'Back',
  close: 'Close',
  clear: 'Clear',
  copy: 'Copy',
  showPassword: 'Show password',
}
