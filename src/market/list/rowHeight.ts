/** Every row of a market list is as high, so that its place is known without measuring. */
export const rowHeight = 60
