/**
 * Portuguese labels for legal pages; termsDesc1 and termsDesc2 are sentence fragments, 'I have
 * read and agree to the' and 'and'.
 */
export const about = {
  aboutUs: 'Sobre nós',
  privacyPolicy: 'Política de Privacidade',
  riskWarning: 'Aviso de Risco',
  termOfService: 'Termos de Serviço',
  termsDesc1: 'Li e concordo com os',
  termsDesc2: 'e',
}
