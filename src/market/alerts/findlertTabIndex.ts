import { type AlertKind, offeredKinds } from './alertKinds'

/** The kind's tab on the alert page; -1 while the kind is switched off. */
export const findlertTabIndex = (name: AlertKind['name']) =>
  offeredKinds().findIndex((kind) => kind.name === name)
