/**
 * Portuguese messages for failed or uncertain requests. unknownOutcome sends users to their
 * records first, because the operation may still complete within a minute.
 */
export const network = {
  disconnect: 'Anomalia de rede. Verifique sua conexão de rede e tente novamente mais tarde.',
  unknownOutcome:
    'A operação pode ter sido concluída, ou ser concluída em até um minuto. Verifique primeiro os seus registros.',
  termsChanged: 'As condições mudaram. Leia-as novamente.',
  loadFail: 'Não foi possível carregar os dados. Tente novamente mais tarde ou fale com o suporte.',
}
