// The package's main file also imports renderers that don't work on phones.
declare module 'qrcode/lib/core/qrcode' {
  export function create(text: string): { modules: { size: number; data: Uint8Array } }
}
