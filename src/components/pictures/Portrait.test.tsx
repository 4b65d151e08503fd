/*
 * Follows one mounted portrait through a failed load and a change of address, reading the source
 * that it hands to `Image`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { HomeImages } from '@/assets/img/HomeImages'
import { Image } from './Image'
import { Portrait } from './Portrait'

it('shows the default picture for one that fails, and tries the next one', () => {
  const { rerender } = render(<Portrait uri="https://host/gone.jpg" size={30} />)
  const picture = () => screen.UNSAFE_getByType(Image)
  expect(picture().props.source).toEqual({ uri: 'https://host/gone.jpg' })
  fireEvent(picture(), 'error')
  expect(picture().props.source).toBe(HomeImages.profile)
  // The same instance gets the new address while its state still holds the failed one, so the two
  // have to be compared.
  rerender(<Portrait uri="https://host/new.jpg" size={30} />)
  expect(picture().props.source).toEqual({ uri: 'https://host/new.jpg' })
})
