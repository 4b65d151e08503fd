export const auth = {
  newPicture: 'New picture',
  digit: 'Digit {{place}}',
}
