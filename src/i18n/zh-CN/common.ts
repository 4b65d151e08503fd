/**
 * Simplified Chinese outcome messages under '0' and '1', then mostly empty-state texts.
 */
export const common = {
  '0': '操作失败',
  '1': '操作成功',
  activity: '活动',
  noData: '无资料',
  noOrder: '目前没有委托单',
  noPosition: '无持仓',
  noRecord: '近三个月内没有订单记录',
  noFunds: '无资产',
  addFavors: '添加至自选',
  noAlert: '暂无提醒',
}
