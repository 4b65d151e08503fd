/** The handler of components that were given none. */
export const emptyAction = () => {}
