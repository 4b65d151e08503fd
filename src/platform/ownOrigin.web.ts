/** In the browser the app talks to the server it came from, unless its settings name another. */
export const ownOrigin = (): string => window.location.origin
