/**
 * General button labels; {{count}} in secDown takes the remaining seconds.
 */
export const app = {
  save: 'Save',
  cancel: 'Cancel',
  confirm: 'Confirm',
  getCode: 'Get code',
  secDown: 'New code in {{count}}s',
}
