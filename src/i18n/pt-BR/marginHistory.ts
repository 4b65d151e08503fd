/**
 * Portuguese margin history labels under the string keys '1' to '5', plus two named ones.
 */
export const marginHistory = {
  '1': 'Histórico de margem',
  '2': 'Transferência',
  '3': 'Margem',
  '4': 'Bônus',
  '5': 'Transferência entre contas',
  assetType5: 'Conta congelada',
  purpose: 'Finalidade',
}
