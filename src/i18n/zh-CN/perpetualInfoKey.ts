/**
 * Simplified Chinese labels for asset facts, under the same six keys as in Portuguese.
 */
export const perpetualInfoKey = {
  issueTime: '发行时间',
  issueAmount: '发行金额',
  website: '网站',
  whitePaper: '白皮书',
  blockchainQuery: '区块链查询',
  about: '关于',
}
