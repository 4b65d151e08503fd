/**
 * Simplified Chinese sheet titles. The keys are ordered differently from the Portuguese section,
 * which has no effect on lookup.
 */
export const bottomSheet = {
  langTitle: '请选择语言',
  timezoneTitle: '请选择时区',
  cryptoTitle: '请选择法币',
  colorThemeTitle: '请选择颜色主题',
  passkeyEditTitle: '重命名通行密钥',
  areaTitle: '请选择国家区号',
  profileTitle: '选择头像来源',
  search: '搜索',
  depthGroupTitle: '请选择订单深度',
  depthUnitTitle: '请选择单位',
}
