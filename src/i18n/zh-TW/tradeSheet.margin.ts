/**
 * Fee labels that tradeSheet nests under its own margin key.
 */
export const margin = {
  overnight: 'Overnight',
  handingFee: 'Handing Fee',
}
