export { DemoPanel } from './DemoPanel'
export { DemoMarginPanel, Margin as DemoMargin } from './MarginPanel'
export { Modal as DemoModal } from './Panel'
export { DemoPositionPanel, Position as DemoPosition } from './PositionPanel'
