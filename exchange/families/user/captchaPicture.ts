/** Each digit as five rows of three dots, each row an octal digit. */
const shapes = ['75557', '26227', '71747', '71717', '55711', '74717', '74757', '71222', '75757', '75717']
const dot = 8
const rows = 7
const columns = 5

/** The digits as a plain bitmap, which browsers and phones draw alike. */
export function captchaPicture(digits: string): Buffer {
  const isInked = (x: number, y: number) => {
    const shape = shapes[Number(digits[Math.floor(x / columns)])]!
    const row = Number(shape[y - 1] ?? 0)
    return ((row >> (3 - (x % columns))) & 1) === 1
  }
  const width = digits.length * columns * dot
  const height = rows * dot
  const header = Buffer.alloc(54)
  header.write('BM')
  header.writeUInt32LE(54 + width * height * 3, 2)
  header.writeUInt32LE(54, 10)
  header.writeUInt32LE(40, 14)
  header.writeInt32LE(width, 18)
  header.writeInt32LE(-height, 22) // Negative: the first row is the top one.
  header.writeUInt16LE(1, 26)
  header.writeUInt16LE(24, 28)
  const pixels = Buffer.alloc(width * height * 3, 0xee)
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      if (isInked(Math.floor(x / dot), Math.floor(y / dot))) {
        pixels.fill(0x33, (y * width + x) * 3, (y * width + x + 1) * 3)
      }
    }
  }
  return Buffer.concat([header, pixels])
}
