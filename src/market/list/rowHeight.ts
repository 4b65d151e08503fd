/** All market rows have this height, so their positions are known without measuring. */
export const rowHeight = 60
