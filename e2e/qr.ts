import { readFileSync, writeFileSync } from 'node:fs'
import { create } from 'qrcode/lib/core/qrcode'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'

const wasm = readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm'))
prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(wasm).buffer } })

/** The text of the QR code in a picture. */
export const readQr = async (picture: Buffer) =>
  (await readBarcodes(picture, { formats: ['QRCode'] }))[0]?.text

/** Writes a one-frame video, which Chromium plays as its camera: a light QR code on a dark background. */
export function filmQr(file: string, text: string) {
  const [width, height, dot] = [640, 480, 6]
  const { size, data } = create(text).modules
  const light = Buffer.alloc(width * height, 16)
  const [left, top] = [(width - size * dot) / 2, (height - size * dot) / 2]
  for (let y = 0; y < size * dot; y += 1) {
    for (let x = 0; x < size * dot; x += 1) {
      if (data[Math.floor(y / dot) * size + Math.floor(x / dot)]) light[(top + y) * width + left + x] = 235
    }
  }
  const head = `YUV4MPEG2 W${width} H${height} F10:1 Ip A1:1 C420jpeg\nFRAME\n`
  writeFileSync(file, Buffer.concat([Buffer.from(head), light, Buffer.alloc((width * height) / 2, 128)]))
}
