export const kit = {
  page: 'Page {{number}}',
  back: 'Back',
  close: 'Close',
  clear: 'Clear',
  copy: 'Copy',
  year: 'Year',
  month: 'Month',
  day: 'Day',
  loadAgain: 'Try again',
  showPassword: 'Show password',
}
