const smallest = 40

const missing = (size: number) => Math.max(0, Math.ceil((smallest - size) / 2))

/** The hit slop that makes a control of this size easy to tap. */
export function touchTarget(width: number, height = width) {
  const [across, down] = [missing(width), missing(height)]
  return { left: across, right: across, top: down, bottom: down }
}
