/*
 * Checks the sheet's visibility and stored link, then how the panels move products and streams
 * against a started margin engine. Its `startChart` and `endChart` are replaced by a log of
 * `+code` and `-code`, so the order of calls can be compared as text. The panels are shared by the
 * whole module, so the engine tests close form and page when done. Some also rely on the margin
 * kind that an earlier test left set, and fail when run alone.
 */
import { runInAction } from 'mobx'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { keyValueStore } from '@/platform/keyValueStore'
import { soon } from '@/testing/soon'
import { endApp } from '@/testing/startApp'
import { startMargin } from '@/testing/startMargin'
import { BinaryPanel } from './BinaryPanel'
import { MarginPanel } from './MarginPanel'
import { Modal, Panel, type Slide } from './Panel'
import { SymbolMap } from './SymbolMap'

it('counts as shown and hidden when its slides say so, and skips one slide when asked', () => {
  const panel = new Modal()
  const slides: (() => void)[] = []
  const slide: Slide = (done) => slides.push(done)
  panel.setAnimateIn(slide)
  panel.setAnimateOut(slide)
  panel.setVisible(true)
  expect(panel.visible).toBe(false)
  slides.pop()!()
  expect(panel.visible).toBe(true)
  panel.setVisible(false)
  // Has to come after `setVisible(false)`, which clears the flag. The next show then finishes
  // without calling the slide, so `slides` stays empty.
  panel.setStopAnimate()
  slides.pop()!()
  panel.setVisible(true)
  expect([panel.visible, panel.stopAnimate, slides.length]).toEqual([true, false, 0])
})

// Only a stored boolean counts. `broken` fails to parse and a missing key reads as null, so both
// keep the default, true.
it.each([
  ['false', false],
  ['true', true],
  ['broken', true],
  [null, true],
])('starts with the stored link %s as %s', async (stored, locked) => {
  Storage.storage(keyValueStore)
  if (stored === null) await keyValueStore.removeItem('_user_lock')
  else await keyValueStore.setItem('_user_lock', stored)
  const panel = new Modal()
  // The constructor doesn't wait for the stored value, so the pending reads must finish first.
  await new Promise(setImmediate)
  expect(panel.locked).toBe(locked)
})

describe('with the margin engine', () => {
  let app: Awaited<ReturnType<typeof startMargin>>
  const streams: string[] = []
  beforeAll(async () => {
    app = await startMargin()
    Panel.lock()
    await soon(() => Object.keys(app.cfd.trade.store).length > 3 && app.cfd.game.list.length)
    jest.spyOn(app.cfd, 'startChart').mockImplementation((code) => streams.push(`+${code}`))
    jest.spyOn(app.cfd, 'endChart').mockImplementation((code) => streams.push(`-${code}`))
  })
  afterAll(() => endApp(app))
  // Empties the log as it reads it, so each expectation covers just the calls since the last one.
  const taken = () => streams.splice(0).join(' ')

  it('moves page and order form together while they are linked, and never holds more than it shows', () => {
    const [btc, eth, sol] = ['BTCUSDT', 'ETHUSDT', 'SOLUSDT'].map((name) => app.cfd.trade.Index[name]!)
    expect(MarginPanel.cache).toBe(btc)
    MarginPanel.setChart(eth)
    expect(taken()).toBe(`+${eth}`)
    Panel.setProduct(Modal.TYPE_MARGIN)
    Panel.setVisible(true)
    expect([MarginPanel.panel, taken()]).toEqual([eth, `+${eth}`])
    MarginPanel.setPanel(btc)
    // The form moves first, then the linked page. Each ends its old stream before starting the new
    // one, so there are never more than two open.
    expect([MarginPanel.chart, taken()]).toEqual([btc, `-${eth} +${btc} -${eth} +${btc}`])
    expect(SymbolMap.data).toBe(Store.dataTotal.BTCUSDT)
    Panel.unlock()
    MarginPanel.setPanel(sol)
    // An unknown code has no ticket, so `setPanel` returns before it touches product or stream.
    MarginPanel.setPanel('unknown')
    expect([MarginPanel.chart, MarginPanel.panel, taken()]).toEqual([btc, sol, `-${btc} +${sol}`])
    Panel.lock()
    expect([MarginPanel.chart, taken()]).toEqual([sol, `-${btc} +${sol}`])
    Panel.setProduct(Modal.TYPE_SPOT)
    // Another kind of product only pauses the form: its stream ends but its product stays. Closing
    // then clears the product and has no stream left to end.
    expect([MarginPanel.panel, taken()]).toEqual([sol, `-${sol}`])
    Panel.setVisible(false)
    expect([MarginPanel.panel, taken()]).toEqual([null, ''])
    Panel.setProduct(Modal.TYPE_MARGIN)
    MarginPanel.unsetChart()
  })

  it.each([
    ['on its own product: link off, on a page', false, 'ETHUSDT', 'SOLUSDT'],
    ['on its own product: link on, with no page', true, null, 'SOLUSDT'],
    ['on that of a linked page that was opened meanwhile', true, 'BTCUSDT', 'BTCUSDT'],
  ])('comes back from the transfer page %s', (_, isLinked, page, form) => {
    const sol = app.cfd.trade.Index.SOLUSDT!
    Panel.unlock()
    MarginPanel.setChart('ETHUSDT')
    if (!page) MarginPanel.unsetChart()
    Panel.setVisible(true)
    MarginPanel.setPanel(sol)
    if (isLinked) Panel.lock()
    // Must precede the close: `closeForm` remembers the product only if this flag is set, and a
    // change of the flag clears what was remembered.
    Panel.setPrevVisible(true)
    Panel.setVisible(false)
    expect(MarginPanel.panel).toBeNull()
    if (page) MarginPanel.setChart(page)
    Panel.setVisible(true)
    Panel.setPrevVisible(false)
    expect([MarginPanel.panel, MarginPanel.chart]).toEqual([form, page])

    // An ordinary close remembers nothing, so the form opens on the page's product, not on the one
    // from before the transfer.
    Panel.setVisible(false)
    MarginPanel.setChart('ETHUSDT')
    Panel.setVisible(true)
    expect(MarginPanel.panel).toBe('ETHUSDT')
    Panel.setVisible(false)
    MarginPanel.unsetChart()
  })

  it('gives a form that was opened while the app starts its product as soon as that has come', () => {
    const eth = app.cfd.trade.Index.ETHUSDT!
    const { trade } = app.cfd
    const { store, chart } = trade
    const setTickets = (tickets: Partial<typeof trade>) => runInAction(() => Object.assign(trade, tickets))
    setTickets({ store: {}, chart: {} })
    // With no chart entry this only sets `cache`; the page itself gets no product yet.
    MarginPanel.setChart(eth)
    Panel.showForm(Modal.TYPE_MARGIN)
    expect(MarginPanel.panel).toBeNull()
    setTickets({ store, chart })
    // The return of the tickets alone triggers nothing. This second call moves the page, and the
    // form follows because it is shown without a product.
    MarginPanel.setChart(eth)
    expect(MarginPanel.panel).toBe(eth)
    Panel.setVisible(false)
    MarginPanel.unsetChart()
    taken()
  })

  it('holds no stream for a form behind the positions or behind the demo', () => {
    Panel.unlock()
    MarginPanel.setChart('ETHUSDT')
    Panel.showForm(Modal.TYPE_MARGIN)
    MarginPanel.setPanel('SOLUSDT')
    taken()
    Store.setIsDemo(true)
    // In the other mode the form is still open, just not shown, so it keeps its product. The
    // positions sheet below does close it, and it reopens on the page's product.
    expect([MarginPanel.panel, taken()]).toEqual(['SOLUSDT', '-SOLUSDT'])
    Store.setIsDemo(false)
    expect([MarginPanel.panel, taken()]).toEqual(['SOLUSDT', '+SOLUSDT'])
    Panel.setFunction(Modal.FUNC_POSITION)
    expect([MarginPanel.panel, taken()]).toEqual([null, '-SOLUSDT'])
    Panel.showForm(Modal.TYPE_MARGIN)
    expect([MarginPanel.panel, taken()]).toEqual(['ETHUSDT', '+ETHUSDT'])
    Panel.setVisible(false)
    MarginPanel.unsetChart()
  })

  it("opens on the page's product after the positions were closed over a form on another one", () => {
    const closePositions = () => {
      let slidOut = () => {}
      Panel.setAnimateOut((done) => {
        slidOut = done
      })
      // The sheet still counts as visible until `slidOut` runs, so the kind is already null when
      // the form closes. The form's product must be cleared all the same.
      Panel.setVisible(false)
      Panel.setProduct(null)
      slidOut()
      Panel.setAnimateOut((done) => done())
    }
    Panel.unlock()
    MarginPanel.setChart('ETHUSDT')
    Panel.setVisible(true)
    MarginPanel.setPanel('SOLUSDT')
    closePositions()
    Panel.setVisible(true)
    Panel.setProduct(Modal.TYPE_MARGIN)
    expect(MarginPanel.panel).toBe('ETHUSDT')
    Panel.setVisible(false)
    MarginPanel.unsetChart()
  })

  it('hands the order form’s stream from margin to Flarion and back, so that a third product gets prices', () => {
    const { history, list } = app.cfd.game
    const uid = list.map((product) => String(product.uid)).find((id) => history[id]?.detail.code === 'NQ')!
    const nasdaq = history[uid]!.detail.contractCode
    Panel.unlock()
    MarginPanel.setChart('ETHUSDT')
    Panel.setVisible(true)
    MarginPanel.setPanel('BTCUSDT')
    taken()
    // Takes over the stream before the kind is switched: the shared `streaming` makes margin end
    // its own first. Margin keeps its product, so it can resume later.
    BinaryPanel.setPanel(uid)
    Panel.setProduct(Modal.TYPE_BINARY)
    expect([MarginPanel.panel, taken()]).toEqual(['BTCUSDT', `-BTCUSDT +${nasdaq}`])
    Panel.setProduct(Modal.TYPE_MARGIN)
    expect(taken()).toBe(`-${nasdaq} +BTCUSDT`)
    Panel.setVisible(false)
    BinaryPanel.unsetPanel()
    MarginPanel.unsetChart()
    expect(taken()).toBe('-BTCUSDT -ETHUSDT')
    Panel.lock()
  })

  it('closes the streams that it has opened, also when their product has gone on to the next month', async () => {
    const { game } = app.cfd
    BinaryPanel.setChart('CL_1')
    Panel.showForm(Modal.TYPE_BINARY)
    expect(taken()).toBe('+CL2703 +CL2703')
    await game.start()
    expect(taken()).toBe('')
    app.exchange.binary.rollOver('CL', 'CL2704')
    await game.start()
    // Both streams are closed by the contract noted when they were opened, though the product's
    // tracker already has the next one. Both end before either restarts.
    expect(taken()).toBe('-CL2703 -CL2703 +CL2704 +CL2704')
    Panel.setVisible(false)
    BinaryPanel.unsetChart()
    expect(taken()).toBe('-CL2704 -CL2704')
  })

  it('follows the rounds of a bet as long as page or order form show it', () => {
    taken()
    const [first, second] = app.cfd.game.list.map(({ uid }) => String(uid)) as [string, string]
    const active = new Set<string>()
    for (const uid of [first, second]) {
      const tracker = app.cfd.game.history[uid]!
      // The set stands for the trackers being followed, so following one twice still counts once.
      jest.spyOn(tracker, 'active').mockImplementation(() => active.add(uid) as never)
      jest.spyOn(tracker, 'inactive').mockImplementation(() => active.delete(uid) as never)
    }
    BinaryPanel.setChart(first)
    BinaryPanel.setPanel()
    BinaryPanel.unsetChart()
    // The form still shows the product, so closing the page must not stop its rounds.
    expect([...active]).toEqual([first])
    BinaryPanel.unsetPanel()
    expect([...active]).toEqual([])
    BinaryPanel.setPanel(second)
    BinaryPanel.setChart(second)
    BinaryPanel.unsetPanel()
    expect([...active]).toEqual([second])
    BinaryPanel.unsetChart()
    expect([...active]).toEqual([])
    // Page and form each open a stream of their own, even for the same product: two for `first`
    // and two for `second`.
    expect(taken().match(/\+/g)?.length).toBe(4)
  })
})
