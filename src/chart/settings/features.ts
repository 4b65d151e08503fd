/**
 * Defines the chart's switches in two groups, all off by default, and flattens the groups into one
 * record for lookups by name.
 */
export const defaultFeatures = {
  orderDisplay: { openOrders: false, averageCost: false, orderHistory: false },
  chartDisplay: { countdown: false, percentageView: false, highLowPrice: false },
}

export type Features = typeof defaultFeatures
export type Switches = Features['orderDisplay'] & Features['chartDisplay']

export const switchesOf = ({ chartDisplay, orderDisplay }: Features): Switches => ({
  ...chartDisplay,
  ...orderDisplay,
})
