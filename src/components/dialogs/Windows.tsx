import { createContext, type ReactNode, use } from 'react'
import { Portal, PortalHost } from '../sheets/Portal'

const HasWindows = createContext(false)

/** Draws the windows that open anywhere inside it over all of it, the newest on top. */
export const Windows = ({ children }: { children: ReactNode }) => (
  <HasWindows value>
    {children}
    <PortalHost name="windows" />
  </HasWindows>
)

/** Without `Windows` around it, as in the test of a single part, a window is drawn in place. */
export const AboveAll = ({ children }: { children: ReactNode }) =>
  use(HasWindows) ? <Portal name="windows">{children}</Portal> : children
