/**
 * Simplified Chinese announcement labels; type0 means all, and type1 to type8 are single kinds.
 */
export const announcement = {
  title: '公告',
  type0: '全部',
  type1: '公告',
  type2: '实时观点',
  type3: '最新公告',
  type4: '现货公告',
  type5: '合约公告',
  type6: '衍生品公告',
  type7: '活动公告',
  type8: '跟单公告',
}
