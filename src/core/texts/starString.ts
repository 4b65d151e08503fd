/** A text with stars in place of its middle. */
export const starString = (text: string, head = 3, tail = 3, stars = 3): string =>
  text.slice(0, head) + '*'.repeat(stars) + text.slice(Math.max(0, text.length - tail))
