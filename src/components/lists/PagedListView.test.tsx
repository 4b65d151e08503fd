/*
 * Runs PagedListView and usePagedList together over a mocked request, through a failure, a retry,
 * a second page and a change of filter.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { initI18n } from '@/core/language/initI18n'
import type { Page } from '@/core/lists/PagedList'
import { Text } from '../text/Text'
import { PagedListView } from './PagedListView'
import { usePagedList } from './usePagedList'

const fetchPage = jest.fn<Promise<Page<string>>, [string, number]>()

function Records({ coin }: { coin: string }) {
  const list = usePagedList(
    { fetchPage: (page) => fetchPage(coin, page), keyOf: (row) => row, retries: false },
    coin,
  )
  return <PagedListView testID="list" list={list} renderItem={({ item }) => <Text>{item}</Text>} />
}

it('shows loading, failure, rows page by page, and starts empty for another filter', async () => {
  await initI18n('en-US')
  fetchPage.mockRejectedValueOnce(undefined)
  // Answers are used up in order: the rejection, then "first" for the retry, "second" for page 2
  // and no rows for ETH.
  for (const rows of [['first'], ['second'], []]) fetchPage.mockResolvedValueOnce({ rows })
  render(<Records coin="BTC" />)
  // The empty text must not appear while the first page is still loading.
  expect(screen.queryByText(/No records/)).toBeNull()
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }))
  await screen.findByText('first')
  fireEvent(screen.getByTestId('list'), 'endReached')
  await screen.findByText('second')

  screen.rerender(<Records coin="ETH" />)
  // Checked without waiting: the old coin's rows must be gone in the very render that changes the
  // filter.
  expect(screen.queryByText('first')).toBeNull()
  await screen.findByText('No records within the past three months')
  expect(fetchPage.mock.calls.join(' ')).toBe('BTC,1 BTC,1 BTC,2 ETH,1')
})
