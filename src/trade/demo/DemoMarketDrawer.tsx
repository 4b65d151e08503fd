// NotYet
export const DemoMarketDrawer = () => null
