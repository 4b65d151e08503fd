const smallest = 40

const missing = (size: number) => Math.max(0, Math.ceil((smallest - size) / 2))

/** How far touches reach beyond a control of this size, so that a finger finds it. */
export function touchTarget(width: number, height = width) {
  const [across, down] = [missing(width), missing(height)]
  return { left: across, right: across, top: down, bottom: down }
}
