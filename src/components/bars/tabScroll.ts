/** Where the tab bar that was scrolled last stands. All bars share it: a product's page opens where the list stood. */
export const tabScroll = { position: 0 }
