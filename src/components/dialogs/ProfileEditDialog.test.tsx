/*
 * Runs the dialog through two openings against the real `OptionSheet` store. The first saves a
 * picked picture, and the second shows that nothing of it is left and saves only a name.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { OptionSheet } from '../option-sheet/OptionSheet'
import { ProfileEditDialog } from './ProfileEditDialog'

// Texts become their keys, so the queries below look for keys.
jest.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }))

const photo = { uri: 'file:///new.jpg', type: 'image/jpeg', fileName: 'new.jpg' }
const user = { avatarSorce: 'https://host/old.jpg', username: 'old' }

it('hands over a picked picture and the name, and forgets the picture when it is closed', () => {
  const onConfirm = jest.fn()
  const dialog = (isVisible: boolean) => (
    <ProfileEditDialog user={user} isVisible={isVisible} onBackdropPress={() => {}} onConfirm={onConfirm} />
  )
  const { rerender } = render(dialog(true))
  const save = () => screen.getByRole('button', { name: 'app.save' })
  expect(save().props.accessibilityState.disabled).toBe(true)

  // Stands for the user's choice in the option sheet; the dialog hears of it through the store.
  act(() => OptionSheet.setAvatarFile(photo))
  fireEvent.press(save())
  expect(onConfirm).toHaveBeenLastCalledWith(photo, 'old', 'old')

  rerender(dialog(false))
  rerender(dialog(true))
  expect(save().props.accessibilityState.disabled).toBe(true)
  fireEvent.changeText(screen.getByLabelText('drawer.dialog.username'), 'new')
  fireEvent.press(save())
  // The empty object shows that the earlier picture isn't handed over again.
  expect(onConfirm).toHaveBeenLastCalledWith({}, 'new', 'old')
})
