/**
 * Simplified Chinese texts for the savings product, under the same keys as the Portuguese section,
 * so that the same lookups work in both. baseRules has to keep its shape: the first entry is a
 * title alone, and the next two add a list. The example there splits 2000 USDT at X = 1000: the
 * first 1000 earns 6% and the other 1000 earns 3%, each divided by 365 for a daily figure. Its
 * numbers are plain text in both title and list, so edit them together. Placeholders may move
 * within a sentence but must keep their names.
 */
export const earn = {
  list: {
    title: '理财',
    expoloreProductText: '探索产品',
    type: {
      flexible: '活期',
      fixed: '定期',
    },
    sort: {
      name: '名称',
      apr: '预估年利率',
    },
    bonus: '奖励',
  },
  detail: {
    pastHoursApr: '近期年利率',
    term: '类型',
    amount: '金额',
    max: '上限',
    min: '最少 {{amount}}',
    availableBalance: '可用余额',
    rule: {
      title: '规则',
      first: '前 {{amount}} {{currency}}，为期 {{period}} 天',
      after: '超出 {{maxAmount}} {{currency}} 的部分',
      description:
        '您已申购 {{historyPurchasedAmount}} {{currency}}，还有 {{remainBonus}} {{currency}} 的额度可享奖励利率。',
    },
    schedule: {
      title: '时间安排',
      subscription: '申购时间',
      interestAccrual: '起息时间',
      interestPayment: '派息时间',
    },
    agree: '我已阅读并同意',
    agreement: '《理财产品协议》',
    subscribe: '申购',
  },
  ruleBottomSheet: {
    baseRules: [
      {
        title: '利息如何计算？',
      },
      {
        title: '利息按两档利率计算：',
        list: ['前 X USDT 按年利率 Y 计息。', '超出 X USDT 的部分按基础年利率 Z 计息。'],
      },
      {
        title: '假设 X = 1,000 USDT，Y = 6%，Z = 3%，您共申购 2000 USDT，则利息计算如下：',
        list: [
          '前 1000 USDT 的每日利息：1000 × 6% / 365',
          '超出 1000 USDT 部分的每日利息：(2000 - 1000) × 3% / 365',
        ],
      },
    ],
    note: '注意：年利率（APR）可能随时调整，实际利息以计息时适用的年利率为准。',
    redemption: {
      title: '赎回流程',
      list: [
        '赎回申请处理成功后，您获得的利息将立即计入理财账户。',
        '处理需要一定时间，具体取决于市场情况和您的赎回申请。',
      ],
    },
    importantNotes: {
      title: '重要提示',
      list: [
        '理财账户中的金额四舍五入至两位小数显示。',
        '利息按日计算，但可能根据平台条款定期发放至理财账户。',
        '请注意，利率可能波动，平台不保证年利率。',
      ],
    },
  },
  addFundsSheet: {
    title: '添加资金',
    depositCrypto: '存入加密货币',
    depositCryptoDescription: '将加密货币发送到您的Yavro账户',
    transfer: '划转',
    transferDescription: '从其他账户划转加密货币',
    buyCrypto: '购买加密货币',
    buyCryptoDescription: '支持多种支付方式',
  },
  agreement: {
    title: '理财协议',
  },
}
