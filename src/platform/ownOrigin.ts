/** Where the app was loaded from. A phone has it installed, so there its settings must name the servers. */
export const ownOrigin = (): string => ''
