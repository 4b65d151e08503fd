/**
 * Message text keyed by a code, written as a string.
 */
export const common = {
  '1': '操作成功',
}
