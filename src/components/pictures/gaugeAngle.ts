/** By how many degrees a gauge's pointer leans: 0 is straight up, the ends are where the hidden band cuts the circle. */
export function gaugeAngle(rate: number | undefined, diameter: number, maskHeight: number) {
  const share = Math.min(100, Math.max(0, rate || 0)) / 100
  const radius = diameter / 2
  // How far below the centre the band begins; above it when negative.
  const depth = radius - maskHeight
  const hidden = 2 * Math.acos(Math.min(1, Math.abs(depth) / radius)) * (180 / Math.PI)
  const visible = depth > 0 ? 360 - hidden : hidden
  return (share - 0.5) * visible
}
