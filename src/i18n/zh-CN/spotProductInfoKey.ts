/**
 * Simplified Chinese spot product labels, kept apart from perpetualInfoKey, where the wording for
 * the same keys differs.
 */
export const spotProductInfoKey = {
  name: '名称',
  issueTime: '发行时间',
  issueAmount: '发行量',
  whitePaper: '白皮书',
  website: '官网',
  about: '币种介绍',
}
