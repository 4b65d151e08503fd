/**
 * Simplified Chinese trade labels; type is keyed by the codes '1' to '4', in the same order as the
 * Portuguese section.
 */
export const trade = {
  type: {
    '1': '现货',
    '2': '合约',
    '3': '佣金',
    '4': '竞猜',
  },
  tag: {
    '1': 'Digital',
    '2': '热门',
  },
  title: {
    low: '低',
    high: '高',
    vol: '24h成交量',
  },
  tab: {
    orders: '订单表',
    trades: '成交',
    info: '简介',
    time: '时间',
    price: '价格',
    direction: '方向',
    amount: '数量',
    ladder: '小数位',
  },
}
