/**
 * Sign-in texts in Portuguese; {{thirdParty}} takes the provider's name and {{place}} the position
 * of a digit.
 */
export const auth = {
  newPicture: 'Nova imagem',
  digit: 'Dígito {{place}}',
  providerUnavailable: 'O login com {{thirdParty}} não está disponível neste dispositivo',
  continueWith: 'Continuar com {{thirdParty}}',
  codeForOtherEmail: 'Primeiro solicite um código para este e-mail',
}
