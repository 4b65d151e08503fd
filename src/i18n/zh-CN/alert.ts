/**
 * Simplified Chinese price alert texts, under the same keys as the Portuguese section. The limit
 * of 20 alerts is written into the text.
 */
export const alert = {
  titleBar: '提醒',
  deleteAll: '一键删除',
  createAlert: '创建提醒',
  price: '价格 (USDT)',
  typeSheet: {
    title: '类型',
    priceRise: '价格涨到',
    priceDrop: '价格跌到',
  },
  frequencySheet: {
    title: '提醒频率',
    once: '仅提醒一次',
    hour24: '每24小时提醒一次',
    hour12: '每12小时提醒一次',
  },
  dialog: {
    deleteAll: '您确定要删除所有提醒吗？',
    delete: '您确定要删除此提醒吗？',
  },
  toast: {
    maxlimit: '您已达到限制。您最多只能创建 20 个价格警报。',
  },
  emptyPrice: '请输入价格',
}
