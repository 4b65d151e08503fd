/*
 * Checks which type and name a chosen picture gets for its upload, with the system's picker
 * replaced by a mock.
 */
import { launchImageLibraryAsync } from 'expo-image-picker'
import { photoPicker } from './photoPicker'

jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchImageLibraryAsync: jest.fn(),
}))

// Each row has the picker's type and name, then the expected ones. A missing name is built from
// the type: "image/png" gives "photo.png". The HEIC row holds only where `Platform.OS` is
// "android".
it.each([
  ['image/png', 'me.png', 'image/png', 'me.png'],
  ['image/png', null, 'image/png', 'photo.png'],
  ['image/heic', 'me.heic', 'image/jpeg', 'photo.jpeg'],
  [undefined, null, 'image/jpeg', 'photo.jpeg'],
])('uploads a picture of type %s named %s as %s', async (mimeType, pickedName, type, fileName) => {
  const asset = { uri: 'file:///7', width: 1, height: 1, mimeType, fileName: pickedName }
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] })
  expect(await photoPicker.choosePhoto()).toEqual({ uri: 'file:///7', type, fileName })
})
