/** What a thumb hits without aiming. */
const smallest = 44

const missing = (size: number) => Math.max(0, Math.ceil((smallest - size) / 2))

/** The hit slop that makes a wide control of this height easy to tap, such as a line of text. */
export const touchHeight = (height: number) => ({ top: missing(height), bottom: missing(height) })

/** The hit slop that makes a control of this size easy to tap. */
export const touchTarget = (width: number, height = width) => ({
  left: missing(width),
  right: missing(width),
  ...touchHeight(height),
})
