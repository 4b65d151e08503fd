/** The default for optional handlers. */
export const emptyAction = () => {}
