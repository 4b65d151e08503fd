/**
 * English texts for general buttons and notices. `secDown` needs a `count`: with 30 it reads
 * "Resend in 30s".
 */
export const app = {
  save: 'Save',
  cancel: 'Cancel',
  confirm: 'Confirm',
  getCode: 'Get code',
  secDown: 'Resend in {{count}}s',
  ok: 'OK',
  copySuccessfully: 'Copy successfully',
  noMoreData: 'No more data',
  demo: 'Demo',
  delete: 'Delete',
  drawingFailed: 'Something went wrong, and this cannot be shown.',
  tryAgain: 'Try again',
}
