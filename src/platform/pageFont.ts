import { Asset } from 'expo-asset'
import { File } from 'expo-file-system'

const addresses = new Map<number, string>()

/** The address of a font for a page of our own. Such a page may read none of the phone's files, so it gets the bytes. */
export function pageFont(font: number): string {
  const { localUri } = Asset.fromModule(font)
  if (!addresses.has(font) && localUri)
    try {
      addresses.set(font, `data:font/ttf;base64,${new File(localUri).base64Sync()}`)
    } catch {}
  return addresses.get(font) ?? ''
}
