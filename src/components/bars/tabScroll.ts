/**
 * The last scroll position of any tab bar. All bars share it, so a product page opens at the list's position.
 */
export const tabScroll = { position: 0 }
