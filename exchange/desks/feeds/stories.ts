/**
 * Holds the stories that Feeds turns into articles and posts, each in English and Chinese as a
 * title followed by a text. Feeds picks them by position modulo the length, so with eight entries
 * the article at index 10 shows the third one, and inserting or moving an entry changes what
 * existing article ids show. The list must not become empty, or no story would be found. The asset
 * names the sketch that goes with the story, so the market needs prices for it. News puts the
 * texts into HTML without escaping, so characters such as "<" would act as markup.
 */
type Story = { asset: string; en: [title: string, text: string]; zh: [title: string, text: string] }

/** Fictional content for the news and posts. */
export const stories: Story[] = [
  {
    asset: 'BTC',
    en: [
      'Bitcoin holds its range as volumes thin out',
      'Spot turnover fell for a third day while the price stayed inside last week’s range. Option traders expect a larger move after Friday’s expiry.',
    ],
    zh: [
      '比特币成交清淡，维持区间震荡',
      '现货成交额连续第三天下降，价格仍在上周区间内。期权交易者预计周五交割后波动将加大。',
    ],
  },
  {
    asset: 'ETH',
    en: [
      'Ethereum fees fall to a yearly low as activity moves to rollups',
      'A simple transfer now costs less than ten cents. Lower fees also mean that less ether is burned, and supply has begun to grow again.',
    ],
    zh: [
      '链上活动转向二层网络，以太坊手续费降至年内低点',
      '一笔普通转账的费用已不足十美分。手续费下降也意味着销毁量减少，供应量重新开始增长。',
    ],
  },
  {
    asset: 'GC',
    en: [
      'Gold and crypto part ways again',
      'The two have moved in opposite directions on most days this month. Central banks keep buying bullion, while crypto funds saw small outflows.',
    ],
    zh: [
      '黄金与加密资产走势再度分化',
      '本月多数交易日两者走势相反。各国央行持续买入黄金，而加密基金出现小幅资金流出。',
    ],
  },
  {
    asset: 'SOL',
    en: [
      'Funding rates turn negative on large coins',
      'Short sellers now pay to keep their perpetual positions open. In the past, such phases often ended in a sharp squeeze.',
    ],
    zh: ['主流币资金费率转负', '空头目前需要付费才能维持永续合约仓位。以往类似阶段常以急速轧空告终。'],
  },
  {
    asset: 'CL',
    en: [
      'Oil steadies ahead of the weekly stock report',
      'Analysts expect a second draw in a row. Refineries are back from maintenance, and freight rates have eased.',
    ],
    zh: ['周度库存报告公布前油价企稳', '分析师预计库存将连续第二周下降。炼厂检修结束，运费有所回落。'],
  },
  {
    asset: 'XRP',
    en: [
      'Stablecoin supply reaches a record as payment firms join in',
      'Cross-border settlement accounts for most of the growth. Traders read rising supply as money waiting at the side.',
    ],
    zh: ['支付企业入场，稳定币供应量创新高', '增量主要来自跨境结算。交易者将供应增长视为场外观望资金。'],
  },
  {
    asset: 'NQ',
    en: [
      'Tech shares lead a quiet session on Wall Street',
      'Chip makers carried the index on light volume. Bond yields were little changed before the next inflation figures.',
    ],
    zh: ['美股交投清淡，科技股领涨', '芯片股在低成交量下支撑指数。通胀数据公布前，债券收益率变化不大。'],
  },
  {
    asset: 'LTC',
    en: [
      'Miners sell less as network difficulty eases',
      'Transfers from mining pools to exchanges are at their lowest since spring, which takes some pressure off the market.',
    ],
    zh: ['挖矿难度回落，矿工抛售减少', '矿池转入交易所的数量降至春季以来最低，市场抛压有所缓解。'],
  },
]
