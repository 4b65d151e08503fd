/*
 * Checks that `pageFont` embeds a font's bytes, with a fake file whose content is derived from its
 * address.
 */
import { Asset } from 'expo-asset'
import { pageFont } from './pageFont'

jest.mock('expo-file-system', () => ({
  File: function File(this: object, uri: string) {
    Object.assign(this, { base64Sync: () => btoa(`bytes of ${uri}`) })
  },
}))

it('puts a font into the page once the phone has its file', () => {
  const asset = { localUri: null as string | null }
  jest.spyOn(Asset, 'fromModule').mockReturnValue(asset as Asset)
  // The empty answer isn't cached, so the next call looks for the file again.
  expect(pageFont(7)).toBe('')
  asset.localUri = 'file:///7.ttf'
  expect(pageFont(7)).toBe(`data:font/ttf;base64,${btoa('bytes of file:///7.ttf')}`)
})
