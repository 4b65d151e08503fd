/*
 * Moves through a series of pages and checks what each step leaves in `Storage`, in `page` and on
 * a fake panel.
 */
import { PageView } from './PageView'
import { Storage } from './Storage'
import { tradeStores } from './trading/tradeStores'

it('tells the sockets which page is up, and hides the trade panel where it has no place', () => {
  const Panel = { setVisible: jest.fn() }
  tradeStores.register({ Panel })
  // The second call names the page that is already up, so the flag ends as false.
  for (const page of ['homeTab', 'homeTab']) PageView.setPage(page)
  expect(Storage.getIsPageChange()).toBe(false)
  // These values are set so that the next change of page visibly resets the first and raises the
  // count from 0 to 1.
  Storage.setIsInMultiPage(true)
  Storage.setSocketMessageSkipCountNumber(0)
  PageView.setPage('spotPage')
  expect([Storage.getIsPageChange(), Storage.getCurrentPage()]).toEqual([true, 'spotPage'])
  expect([Storage.getIsInMultiPage(), Storage.getSocketMessageSkipCountNumber()]).toEqual([false, 1])
  expect(Panel.setVisible).not.toHaveBeenCalled()
  PageView.setPage('loginPage')
  expect(Panel.setVisible).toHaveBeenCalledWith(false)

  // The background replaces only `page`, while `Storage` keeps the page below. A second reset
  // changes nothing.
  PageView.changeBackground()
  expect([PageView.page, Storage.getCurrentPage()]).toEqual(['showDrawer', 'loginPage'])
  PageView.resetBackground()
  expect(PageView.page).toBe('loginPage')
  PageView.resetBackground()
  expect(PageView.page).toBe('loginPage')

  // A page set while the background is up wins, so the reset doesn't bring back 'loginPage'.
  PageView.changeBackground()
  PageView.setPage('kycPage')
  PageView.resetBackground()
  expect(PageView.page).toBe('kycPage')
})
