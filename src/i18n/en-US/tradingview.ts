export const tradingview = {
  indicator: 'Indicator',
  setting: 'settings',
  reset: 'Reset',
  submit: 'Confirm',
  features: {
    title: 'Chart Setting',
    orderDisplay: 'Order Display',
    openOrders: 'Open Orders',
    averageCost: 'Average Cost',
    orderHistory: 'Order History',
    chartDisplay: 'Chart Display',
    countdown: 'Countdown',
    percentageView: 'Percentage View',
    bidAskPrice: 'Bid Ask Price',
    highLowPrice: 'High Low Price',
  },
  ma: {
    indicator: 'Indicators',
    parameter: 'Parameter',
    color: 'Color',
  },
  boll: {
    length: 'Length',
    mult: 'Mult',
    median: 'Median',
    upper: 'Upper',
    lower: 'Lower',
  },
  kdj: {
    smooth: 'Smooth',
  },
  macd: {
    macd: 'MACD',
    signal: 'Signal',
    fastLength: 'Fast Length',
    slowLength: 'Slow Length',
    signalLength: 'Signal Length',
  },
  rsi: {
    lengthRSI: 'RSI Length',
    lengthSmooth: 'Smooth Length',
    color: 'Color',
  },
  vol: {
    length: 'MA',
  },
  sar: {
    start: 'Start',
    increment: 'Increment',
    maximun: 'Maximun',
    color: 'Color',
  },
  obv: {
    length: 'Length',
  },
  wr: {
    length: 'Length',
  },
  stochRsi: {
    lengthRSI: 'RSI Length',
    lengthStoch: 'Stoch Length',
    smoothK: 'K Smooth',
    smoothD: 'D Smooth',
  },
}
