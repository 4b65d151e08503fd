import { createContext } from 'react'

/** Whether a part of the screen can be seen. `isInSight` is observable, and true when unknown. */
export type Sight = { readonly isInSight: boolean }

/** Provided by a parent that knows when its content is covered or scrolled away. Read by `useLive`. */
export const Sight = createContext<Sight>({ isInSight: true })
