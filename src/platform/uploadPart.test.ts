/*
 * Checks that the part which `uploadPart` makes can be written by Expo's own form writer, with the
 * file's name, type and bytes all reaching the body.
 */
import { uploadPart } from './uploadPart'

jest.mock('expo-file-system', () => ({
  File: function File(this: object, uri: string) {
    // The bytes repeat the address, so the body shows which file was read.
    Object.assign(this, { bytes: async () => Buffer.from(`bytes of ${uri}`) })
  },
}))
/** How the phone's fetch writes a form. */
const { convertFormDataAsync } = jest.requireActual('expo/src/winter/fetch/convertFormData')

it("sends a picked file's bytes under its name and type", async () => {
  const part = await uploadPart({ uri: 'file:///cache/7.png', type: 'image/png', name: 'me.png' })
  // A fixed boundary makes the whole body predictable, line by line.
  const { body } = await convertFormDataAsync({ entries: () => [['image', part]] }, 'edge')
  expect(String(Buffer.from(body)).split('\r\n')).toEqual([
    '--edge',
    'content-disposition: form-data; name="image"; filename="me.png"',
    'content-type: image/png',
    '',
    'bytes of file:///cache/7.png',
    '--edge--',
    '',
  ])
})
