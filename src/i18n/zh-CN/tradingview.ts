/**
 * Simplified Chinese texts for chart settings. features holds the display options, while groups
 * such as ma, boll, macd and rsi each name the parameters of one indicator. Parameter keys repeat
 * between groups with different wording, so a lookup needs the group too: boll.length is a period,
 * while vol.length is an average line.
 */
export const tradingview = {
  indicator: '指标',
  setting: '设定',
  reset: '重置',
  submit: '确认',
  features: {
    title: '图表设定',
    orderDisplay: '订单显示',
    openOrders: '订单',
    averageCost: '平均成本',
    orderHistory: '历史订单',
    chartDisplay: '图表显示',
    countdown: '倒数时间',
    percentageView: '比例座标',
    bidAskPrice: '买卖价',
    highLowPrice: '高低价',
  },
  ma: {
    indicator: '指標參數',
    parameter: '参数值',
    color: '颜色',
  },
  boll: {
    length: '周期',
    mult: '带宽',
    median: '中线',
    upper: '上轨',
    lower: '下轨',
  },
  kdj: {
    smooth: '平滑',
  },
  macd: {
    macd: 'MACD',
    signal: '信号',
    fastLength: '快线长度',
    slowLength: '慢线长度',
    signalLength: '信号长度',
  },
  rsi: {
    lengthRSI: 'RSI长度',
    lengthSmooth: '平滑长度',
    color: '颜色',
  },
  vol: {
    length: '均线',
  },
  sar: {
    start: '起始',
    increment: '增量',
    maximun: '最大值',
    color: '颜色',
  },
  obv: {
    length: '长度',
  },
  wr: {
    length: '长度',
  },
  stochRsi: {
    lengthRSI: 'RSI天数长度',
    lengthStoch: 'Stoch长度',
    smoothK: '平滑K',
    smoothD: '平滑D',
  },
}
