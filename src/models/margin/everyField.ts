import { observableRef } from 'mobx'

/** Annotations that make all fields of a store observable, by reference. */
export const everyField = (store: object) =>
  Object.fromEntries(Object.keys(store).map((name) => [name, observableRef]))
