/** The origin that the app was loaded from. Empty on a phone, where the settings must name the servers. */
export const ownOrigin = (): string => ''
