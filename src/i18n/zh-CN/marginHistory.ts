/**
 * Simplified Chinese margin history labels; the keys '1' to '5' match the Portuguese section.
 */
export const marginHistory = {
  '1': '合约账户历史',
  '2': '划转',
  '3': '合约',
  '4': '红包',
  '5': '账户划转',
  assetType5: '冻结账户',
  purpose: '用途',
}
