export const auth = {
  newPicture: 'Nova imagem',
  digit: 'Dígito {{place}}',
}
