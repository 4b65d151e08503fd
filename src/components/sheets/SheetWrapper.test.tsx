/*
 * Checks that two pages can share a sheet name during a page change, and that the name goes with
 * the last of them.
 */
import { render, screen } from '@testing-library/react-native'
import { Text, View } from 'react-native'
import { SheetStore } from './SheetStore'
import { SheetWrapper } from './SheetWrapper'
import { ViewWrapper } from './ViewWrapper'

/**
 * Each page uses the same id, so both wrappers hold one name and their portals compete for one
 * host.
 */
const Page = ({ name }: { name: string }) => (
  <ViewWrapper testID={name}>
    <SheetWrapper id="settings">
      <Text>{`sheet of ${name}`}</Text>
    </SheetWrapper>
  </ViewWrapper>
)

const Pages = ({ names }: { names: string[] }) => (
  <View>
    {names.map((name) => (
      <Page key={name} name={name} />
    ))}
  </View>
)

it('keeps the sheets of the new page when the old page unmounts later', () => {
  const { rerender } = render(<Pages names={['old']} />)
  expect(screen.getByText('sheet of old')).toBeTruthy()

  rerender(<Pages names={['old', 'new']} />)
  expect(screen.getByText('sheet of new')).toBeTruthy()

  // The old page's release lowers the holders from 2 to 1. Dropping the name here would take the
  // new page's host away, and its sheet with it.
  rerender(<Pages names={['new']} />)
  expect(screen.getByText('sheet of new')).toBeTruthy()
  expect(screen.queryByText('sheet of old')).toBeNull()

  rerender(<Pages names={[]} />)
  expect(SheetStore.getAnchor()).toEqual([])
})
