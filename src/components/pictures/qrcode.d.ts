// The package's main file also brings its own ways to draw, which no phone can use.
declare module 'qrcode/lib/core/qrcode' {
  export function create(text: string): { modules: { size: number; data: Uint8Array } }
}
