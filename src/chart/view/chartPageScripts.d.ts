/** The chart page's code with the charting library. scripts/packChartPage.cjs writes it when Metro or Jest starts. */
export const chartPageScripts: string
