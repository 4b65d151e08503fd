/**
 * Address book texts under the string keys '1' to '12'. Only '3' takes a placeholder:
 * {{currency}}, which names the chosen network in the warning.
 */
export const address = {
  '1': 'Address book',
  '2': 'Add address',
  '3': 'The network you choose is {{currency}}. If you sent your assets to an incorrect address by mistake, you will lose your assets.',
  '4': 'Remarks',
  '5': 'Enter remarks for this address',
  '6': 'Withdraw address',
  '7': 'Enter wallet address',
  '8': 'Currency',
  '9': 'Main',
  '10': 'Tag',
  '11': 'Enter tag',
  '12': 'Are you sure want to delete address?',
}
