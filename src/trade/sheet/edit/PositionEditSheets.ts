// The index for views. Stores and hooks import `triggerPrice` itself.
export { AddMarginSheet } from './AddMarginSheet'
export { LeverageSheet } from './LeverageSheet'
export { TpslSheet } from './TpslSheet'
export * from './triggerPrice'
