export const marginHistory = {
  '1': 'Margin History',
  '2': 'Transfer',
  '3': 'Margin',
  '4': 'Bonus',
  '5': 'Account Transfer',
  assetType5: 'Frozen account',
  purpose: 'Purpose',
}
