/*
 * Covers the rename form and the picking of a profile picture. The form is driven through its
 * field and button against a fake passkey store, while `pickPhoto` runs against a spied picker and
 * its result is read from the shared OptionSheet store.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import Toast from 'react-native-toast-message'
import { photoPicker } from '@/platform/photoPicker'
import { OptionSheet } from './OptionSheet'
import { PasskeyRenameOptions } from './PasskeyRenameOptions'
import { passkeyNames } from './passkeyNames'
import { pickPhoto } from './pickPhoto'

// Texts are looked up by their translation keys, since `t` returns the key itself.
jest.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }))
afterEach(() => jest.restoreAllMocks())

it('takes only names that a passkey can have', () => {
  const updatePasskeyName = jest.fn()
  const [getName_edit, getCredentialId_edit] = [() => 'My phone', () => 'id-1']
  passkeyNames.store = { getName_edit, getCredentialId_edit, updatePasskeyName }
  const show = jest.spyOn(Toast, 'show').mockImplementation(() => {})
  const onClose = jest.fn()
  render(<PasskeyRenameOptions onClose={onClose} />)
  const type = (text: string) =>
    fireEvent.changeText(screen.getByLabelText('security.passkey.editInputTitle'), text)

  screen.getByText('8/30')
  // The hyphen, "é" and "!" are removed; the Chinese character and the blank stay, which makes 5.
  type('new-名 é!')
  screen.getByText('5/30')
  // One character over the limit: the change is refused, so the count stays at 5 and one toast
  // appears.
  type('x'.repeat(31))
  screen.getByText('5/30')
  expect(show).toHaveBeenCalledTimes(1)
  const confirm = screen.getByText('security.passkey.confirmButton')
  fireEvent.press(confirm)
  // The second press must neither send the name again nor close the sheet twice.
  fireEvent.press(confirm)
  expect(updatePasskeyName.mock.calls).toEqual([[{ credentialId: 'id-1', name: 'new名 ' }]])
  expect(onClose).toHaveBeenCalledTimes(1)
})

it('keeps the last picture when the user gives up, and says why there is none', async () => {
  const photo = { uri: 'file:///a.jpg', type: 'image/jpeg', fileName: 'a.jpg' }
  const choose = jest.spyOn(photoPicker, 'choosePhoto').mockResolvedValue(photo)
  await pickPhoto('Gallery')
  // The picker gives `undefined` when the user gives up, which must not clear the picture stored
  // before.
  choose.mockResolvedValue(undefined)
  await pickPhoto('Gallery')
  expect(OptionSheet.avatarFile).toEqual(photo)

  const show = jest.spyOn(Toast, 'show').mockImplementation(() => {})
  jest.spyOn(photoPicker, 'takePhoto').mockRejectedValue(new Error('Camera permission denied'))
  await pickPhoto('Camera')
  expect(show.mock.calls[0]![0]).toMatchObject({ text1: 'Camera permission denied' })
  act(() => OptionSheet.reset())
  expect(OptionSheet.avatarFile).toEqual({})
})
