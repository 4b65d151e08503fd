/**
 * Simplified Chinese request messages; unknownOutcome covers an operation that may still succeed
 * within a minute.
 */
export const network = {
  disconnect: '网络异常。请检查您的网络连接，稍后再试',
  unknownOutcome: '操作可能已经成功，或在一分钟内成功。请先查看您的记录。',
  termsChanged: '条件已变更，请重新确认。',
  loadFail: '获取数据时发生了错误。请稍后重试，或联系我们的支持部门寻求帮助。',
}
