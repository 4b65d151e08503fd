/*
 * Tracks what the positions sheet shows and which of its dialogs is open, and hands closes and
 * cancels on to CloseRequests. The UI stores a record or an id and opens a dialog; the matching
 * press method then reads what was stored and sends the request. The panel type and the current
 * product's tab together decide which list is on screen, and both the wallet strip and closeAll
 * follow from that. Hiding the panel closes the dialogs, while signing out also drops the records.
 * Two instances of the one class serve the normal sheet and the demo sheet.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { Platform } from 'react-native'
import { closedLayers } from '@/components/press/closedLayers'
import { Core } from '@/core/Core'
import { onSignOut } from '@/core/onSignOut'
import { Screen } from '@/core/theme/Screen'
import { tradeStores } from '@/core/trading/tradeStores'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import type * as margin from '@/models/margin/trades'
import type { PublishedTrade } from '@/models/perpetual/lists/History'
import type { PublishedOrder } from '@/models/perpetual/lists/Order'
import type { PublishedClosedPosition } from '@/models/perpetual/lists/PositionHistory'
import type { History as SpotHistory } from '@/models/spot/History'
import type { Order as SpotOrders } from '@/models/spot/Order'
import { DemoPanel } from '../panels/DemoPanel'
import { type Modal, Panel } from '../panels/Panel'
import { DemoPositionPanel, Position, PositionPanel } from '../panels/PositionPanel'
import { CloseRequests, type SpotRevokeInfo, type Translate } from './CloseRequests'
import type { DetailFlag } from './DetailFlag'
import { fullHeightOnIos } from './fullHeightOnIos'
import { onLeaving } from './onLeaving'
import { DemoSheetPositionContract, SheetPositionContract } from './SheetPositionContract'

/**
 * Both are derived from the item type of the models' lists, so a change to those items reaches the
 * sheet's types by itself.
 */
export type SpotOpenOrder = SpotOrders['data'][number]
export type SpotPastOrder = SpotHistory['data'][number]
/** The scrolling list of a product page. */
export type PageList = { scrollToOffset(to: { offset: number; animated: boolean }): void }
/**
 * The engine is a function, so it is looked up on Core.Launcher when it is needed rather than kept
 * from the time the store was built.
 */
type Sources = { panel: Modal; positions: Position; details: DetailFlag; engine: () => MarginEngine }

const tallKeyboard = 285
const tallKeyboardCut = 29

/** The state of the positions sheet: its tabs and height, the records in focus, and the dialogs that close and cancel. */
export class PositionSheetState {
  /**
   * Compare an index only with its own product's table: 2 is the history of margin and spot, but
   * positionHistory for perpetual, whose history is 3.
   */
  readonly MarginTabIndex = { position: 0, orders: 1, history: 2 } as const
  readonly SpotTabIndex = { funds: 0, orders: 1, history: 2 } as const
  readonly PerpetualTabIndex = { position: 0, orders: 1, positionHistory: 2, history: 3 } as const
  readonly ShareHistoryType = { margin: 0, perp: 1 } as const

  /**
   * Each product keeps its own index, so changing the tab of one leaves the others where they
   * were.
   */
  marginTabIndex = 0
  spotTabIndex = 0
  perpetualTabIndex = 0
  isFullHeight = false
  /** `isFullHeight` as it was before the perpetual close page opened. */
  isPreFullHeight = false
  /** Whether the wallet strip under a product's first list is open. */
  walletFlag = { margin: false, spot: false, perpetual: false }
  spotFundsSearchExpand = false
  spotFundsSearchText = ''
  loadingVisible = false
  isBinaryPositionFirstLoad = true

  // The keyboard, as all sheets and the toasts see it.
  isKeyBoardShow = false
  keyboardHeight = 0

  // The product page under the sheet.
  marginChartScrollRef: PageList | null = null
  chartScrollViewOffsetY = 0
  isOrderFloatViewShow = false
  isPositionFloatViewShow = false
  /** The page has scrolled while a sheet covered it. */
  isChartScrollViewMove = false

  // The records that the detail pages and the share card show.
  positionOrder: margin.Position | null = null
  ordersOrder: margin.Order | null = null
  historyOrder: margin.ClosedTrade | null = null
  spotOrdersOrder: SpotOpenOrder | null = null
  spotHistoryOrder: SpotPastOrder | null = null
  perpetualOrder: PublishedOrder | null = null
  perpetualHistory: PublishedTrade | null = null
  perpetualPositionHistory: PublishedClosedPosition | null = null
  perpetualPositionId = ''
  /** The row that the user last acted on. */
  positionPopUpOrder: object | null = null
  /** The highlighted row: its key, "_" and its product's code. */
  focusItemKey = ''
  /**
   * Reads ShareHistoryType while the fields initialise, so that table has to stay declared above.
   * The wider number type lets the setter store the other value.
   */
  shareHistoryRecordType: number = this.ShareHistoryType.margin
  isShareHistoryRecord = false
  isShowMarginAddMarginDialog = false

  // The margin dialog is about one position, unless the flag for an order or for "close all" is set.
  positionDialogIsVisible = false
  positionDialogIsOderItem = false
  positionDialogIsCloseAll = false
  /**
   * Names an order when positionDialogIsOderItem is set and a position otherwise. It is not used
   * when closing all.
   */
  positionDialogOrderId = ''
  spotRevokeDialogIsVisible = false
  spotRevokeDialogOrderInfo: SpotRevokeInfo | null = null
  perpetualRevokeOrderDialogIsVisible = false
  perpetualRevokeOrderDialogOrderId = ''
  perpetualRevokeOrderAllDialogIsVisible = false
  perpetualRevokePositionDialogIsVisible = false
  /** The id of a position. */
  perpetualRevokePositionDialogOrderId = ''
  perpetualRevokePositionAllDialogIsVisible = false

  private readonly requests: CloseRequests

  constructor(private readonly sources: Sources) {
    // The uid is passed as a function because the record on screen changes with the tab. It gives
    // undefined while no record is stored.
    this.requests = new CloseRequests(sources.engine, sources.details, () => this.shownMargin?.uid)
    // Records are held by reference, so the UI reacts when one is replaced, but this store does
    // not make their contents observable. Other objects, such as walletFlag, are observable in
    // depth, which is why setWalletFlag can change them in place. Members marked false stay plain;
    // limitHeightStyle is therefore not bound and must be called on the store.
    makeAutoObservable<this, 'sources' | 'requests'>(
      this,
      {
        sources: false,
        requests: false,
        MarginTabIndex: false,
        SpotTabIndex: false,
        PerpetualTabIndex: false,
        ShareHistoryType: false,
        limitHeightStyle: false,
        marginChartScrollRef: observableRef,
        positionOrder: observableRef,
        ordersOrder: observableRef,
        historyOrder: observableRef,
        spotOrdersOrder: observableRef,
        spotHistoryOrder: observableRef,
        perpetualOrder: observableRef,
        perpetualHistory: observableRef,
        perpetualPositionHistory: observableRef,
        positionPopUpOrder: observableRef,
        spotRevokeDialogOrderInfo: observableRef,
      },
      { autoBind: true },
    )
    // These two lines must follow makeAutoObservable: autoBind ties the methods to this instance
    // there, and an earlier reference would lose its "this" when called. Nothing unsubscribes, so
    // an instance is meant to last as long as the app.
    onLeaving(sources.panel, this.closeDialogs)
    onSignOut(this.dropRecords)
  }

  get walletVisible() {
    return !!this.wallet
  }

  get isWalletOpen() {
    return !!this.wallet && this.walletFlag[this.wallet]
  }

  get spotFundsSearchVisible() {
    return this.wallet === 'spot'
  }

  /**
   * Spot gives false on each of its tabs: its wallet matches neither test, and the last line
   * requires the perpetual panel. Margin counts the engine's positions, and perpetual counts the
   * positions or the orders, depending on the tab.
   */
  get closeAllVisible() {
    if (this.wallet === 'margin') return this.sources.engine().position.list.length > 0
    if (this.wallet === 'perpetual') return Core.Launcher.perpetual.position.rawData.length > 0
    return this.showsPerpetualOrders && Core.Launcher.perpetual.order.rawData.length > 0
  }

  /** The size of the sheet. At full height an iPhone keeps room for its bars. */
  limitHeightStyle(height: number, isDetail: boolean): { height: number; width?: number } {
    // Off iOS, on detail pages and below full height, the caller's height is returned unchanged
    // and without a width.
    if (!this.isFullHeight || Platform.OS !== 'ios' || isDetail) return { height }
    // The height is kept after the keyboard hides, so it counts only while the flag is set. With
    // 271 stored and the keyboard up, the sheet is 271 points shorter.
    const keyboard = this.isKeyBoardShow ? this.keyboardHeight : 0
    return { height: fullHeightOnIos() - keyboard, width: Screen.screenWidth }
  }

  /**
   * Does nothing when the list on screen has no wallet strip.
   */
  setWalletFlag(isOpen: boolean) {
    if (this.wallet) this.walletFlag[this.wallet] = isOpen
  }

  /**
   * Only heights above 285 are reduced: 285 is stored as 285, while 300 is stored as 271. The
   * limitHeightStyle method subtracts the stored value, not the reported one.
   */
  setKeyboardHeight(height: number) {
    this.keyboardHeight = height > tallKeyboard ? height - tallKeyboardCut : height
  }

  setMarginChartScrollRefOffsetY(offset: number) {
    this.marginChartScrollRef?.scrollToOffset({ offset, animated: false })
  }

  /** iOS redraws a page that a sheet has covered only when it scrolls, so scroll it by one point. */
  nudgePage() {
    const offset = this.chartScrollViewOffsetY
    // Scrolls back where there is room and forward near the top, so the target is never negative:
    // 100 becomes 99, while 0 becomes 1.
    if (Platform.OS === 'ios') this.setMarginChartScrollRefOffsetY(offset > 1 ? offset - 1 : offset + 1)
  }

  /**
   * Called with each new offset. Scrolling counts as a move only while one of the two float views
   * is shown.
   */
  setChartScrollViewOffsetY(offset: number) {
    this.chartScrollViewOffsetY = offset
    if (this.isOrderFloatViewShow || this.isPositionFloatViewShow) this.isChartScrollViewMove = true
  }

  setIsOrderFloatViewShow(isShown: boolean) {
    this.isOrderFloatViewShow = isShown
    // Showing a view starts a new watch for movement. Hiding it leaves the flag alone, so it can
    // still be read afterwards.
    if (isShown) this.isChartScrollViewMove = false
  }

  setIsPositionFloatViewShow(isShown: boolean) {
    this.isPositionFloatViewShow = isShown
    if (isShown) this.isChartScrollViewMove = false
  }

  /** A row stays highlighted only while its product is the chosen one. */
  keepFocusOn(code: string) {
    const key = this.focusItemKey
    // Cuts at the first underscore: "17_btc" leaves "btc", so it survives only when the code is
    // "btc". The part before it must not contain an underscore itself. An empty key stays empty.
    if (key.slice(key.indexOf('_') + 1) !== code) this.focusItemKey = ''
  }

  async pressPositionDialogConfirmBtn(t: Translate) {
    const {
      positionDialogIsCloseAll: isAll,
      positionDialogIsOderItem: isOrder,
      positionDialogOrderId: id,
    } = this
    // Hides the dialog before the request goes out, so it does not wait for the answer. The flags
    // and the id were copied above and decide what is sent.
    this.setPositionDialogCloseBtn()
    // Closing all ignores the id. If the flags for an order and for closing all are both set,
    // nothing is sent, so whoever opens the dialog has to set both flags to suit.
    if (!isAll)
      await (isOrder
        ? this.requests.cancelMargin(id, t)
        : this.requests.closeMargin(id, t, { wasAsked: true }))
    else if (!isOrder) await this.requests.closeAllMargin(t, { wasAsked: true })
  }

  /** Closes a margin position without asking. */
  closeMarginPosition(id: string, t: Translate, onRefused: (failure: unknown) => void) {
    return this.requests.closeMargin(id, t, { wasAsked: false, onRefused })
  }

  async pressSpotRevokeDialogConfirmBtn(t: Translate) {
    // Must be read before the dialog closes, since closing clears it and the answer would then
    // always be false. It is also false when this method is called without opening the dialog.
    const wasAsked = this.spotRevokeDialogIsVisible
    this.closeSpotRevokeDialog()
    // Closing the dialog keeps the order info, so it is still here to send. Without any, the
    // dialog just closes.
    if (this.spotRevokeDialogOrderInfo)
      await this.requests.cancelSpot(this.spotRevokeDialogOrderInfo, t, wasAsked)
  }

  /**
   * Resolves with undefined when the order is cancelled, or with the failure, which has already been shown.
   */
  pressPerpetualRevokeOrderDialogConfirmBtn() {
    // The id is copied because the callback runs later, when the field may hold another one.
    // Unlike the margin dialog, this one is not hidden before the request starts.
    const orderId = this.perpetualRevokeOrderDialogOrderId
    return this.requests.cancelPerpetual(orderId, () => {
      // By now the dialog may ask about another order.
      if (this.perpetualRevokeOrderDialogOrderId === orderId) this.closePerpetualRevokeOrderDialog()
    })
  }

  async pressPerpetualRevokeOrderAllDialogConfirmBtn() {
    // Hides first and then sends, the reverse of the method that closes all perpetual positions.
    this.closePerpetualRevokeOrderAllDialog()
    await this.requests.cancelAllPerpetual()
  }

  /**
   * Resolves with undefined when the close is accepted, or with the failure, which has already been shown.
   */
  pressPerpetualRevokePositionDialogConfirmBtn() {
    const positionId = this.perpetualRevokePositionDialogOrderId
    return this.requests.closePerpetual(positionId, () => {
      // Guards the same case as for orders: if A was confirmed and the dialog now asks about B,
      // the callback for A leaves it open.
      if (this.perpetualRevokePositionDialogOrderId === positionId) this.closePerpetualRevokePositionDialog()
    })
  }

  async pressPerpetualRevokePositionAllDialogConfirmBtn() {
    // The dialog stays up until this resolves. When the user was not asked, hiding it afterwards
    // changes nothing.
    await this.requests.closeAllPerpetual()
    this.closePerpetualRevokePositionAllDialog()
  }

  /**
   * Closes or cancels everything in the list on screen, after a confirmation if the user's settings ask for
   * one.
   */
  closeAll(t: Translate) {
    // The branches below rely on this test. On the spot tabs neither comparison matches, so
    // without it the last branch would go on to cancel perpetual orders.
    if (!this.closeAllVisible) return
    if (this.wallet === 'margin') this._marginPositionCloseAll(t)
    else if (this.wallet === 'perpetual') this._perpetualPositionCloseAll()
    else this._perpetualOrderCloseAll()
  }

  private _marginPositionCloseAll(t: Translate) {
    // Comes before the setting is read, so nobody is asked to confirm a close that is then
    // refused.
    if (this.requests.refuseWhileAllClosed(t)) return
    if (Core.Launcher.user.user?.confirmClose) {
      // A flag left over from an order dialog would make the confirm button send nothing, so it is
      // cleared before the dialog shows.
      this.positionDialogIsOderItem = false
      this.positionDialogIsCloseAll = true
      this.positionDialogIsVisible = true
    } else this.requests.closeAllMargin(t, { wasAsked: false })
  }

  private _perpetualPositionCloseAll() {
    // Perpetual positions and orders share this one setting, separate from the margin one. Without
    // a question, the handler of the dialog's button runs directly.
    if (Core.Launcher.user.user?.perpetualConfirmClose) this.openPerpetualRevokePositionAllDialog()
    else this.pressPerpetualRevokePositionAllDialogConfirmBtn()
  }

  private _perpetualOrderCloseAll() {
    if (Core.Launcher.user.user?.perpetualConfirmClose) this.openPerpetualRevokeOrderAllDialog()
    else this.pressPerpetualRevokeOrderAllDialogConfirmBtn()
  }

  /** The product whose first list is on screen: only that list has a wallet strip. */
  private get wallet() {
    // The names returned are also the keys of walletFlag, so the two must stay in step. A margin
    // panel on its orders tab fails all three tests and gives undefined.
    const type = this.sources.positions.panelType
    if (type === Position.TYPE_MARGIN && this.marginTabIndex === this.MarginTabIndex.position) return 'margin'
    if (type === Position.TYPE_SPOT && this.spotTabIndex === this.SpotTabIndex.funds) return 'spot'
    const isFirstList = this.perpetualTabIndex === this.PerpetualTabIndex.position
    return type === Position.TYPE_PERPETUAL && isFirstList ? 'perpetual' : undefined
  }

  private get showsPerpetualOrders() {
    const isPerpetual = this.sources.positions.panelType === Position.TYPE_PERPETUAL
    return isPerpetual && this.perpetualTabIndex === this.PerpetualTabIndex.orders
  }

  private get shownMargin() {
    // Any index other than orders or history falls back to the position's record.
    const { marginTabIndex, MarginTabIndex } = this
    if (marginTabIndex === MarginTabIndex.orders) return this.ordersOrder
    return marginTabIndex === MarginTabIndex.history ? this.historyOrder : this.positionOrder
  }

  /**
   * Only hides. Ids, records and the two margin flags keep their last values, so opening a dialog
   * again means setting them afresh.
   */
  private closeDialogs() {
    this.positionDialogIsVisible = false
    this.isShowMarginAddMarginDialog = false
    this.spotRevokeDialogIsVisible = false
    this.perpetualRevokeOrderDialogIsVisible = false
    this.perpetualRevokeOrderAllDialogIsVisible = false
    this.perpetualRevokePositionDialogIsVisible = false
    this.perpetualRevokePositionAllDialogIsVisible = false
  }

  /**
   * Tabs, sheet height and search text survive signing out. Clearing the ids also means that a
   * late perpetual callback no longer matches and leaves the dialogs alone.
   */
  private dropRecords() {
    this.positionOrder = null
    this.ordersOrder = null
    this.historyOrder = null
    this.spotOrdersOrder = null
    this.spotHistoryOrder = null
    this.perpetualOrder = null
    this.perpetualHistory = null
    this.perpetualPositionHistory = null
    this.positionPopUpOrder = null
    this.spotRevokeDialogOrderInfo = null
    this.perpetualPositionId = ''
    this.positionDialogOrderId = ''
    this.perpetualRevokeOrderDialogOrderId = ''
    this.perpetualRevokePositionDialogOrderId = ''
    this.focusItemKey = ''
    this.isShareHistoryRecord = false
  }

  // What the sheets, their dialogs and the page under them set

  setMarginTabIndex(index: number) {
    this.marginTabIndex = index
  }

  setSpotTabIndex(index: number) {
    this.spotTabIndex = index
  }

  setPerpetualTabIndex(index: number) {
    this.perpetualTabIndex = index
  }

  toggleFullHeight() {
    this.isFullHeight = !this.isFullHeight
    // Every row and button of the sheet moves.
    closedLayers.add()
  }

  /**
   * Sets the height without adding to closedLayers, which only the toggle does.
   */
  setIsFullHeight(isFull: boolean) {
    this.isFullHeight = isFull
  }

  /**
   * The caller supplies the value, so it has to read isFullHeight before changing it.
   */
  setPreFullHeight(wasFull: boolean) {
    this.isPreFullHeight = wasFull
  }

  setSpotFundsSearchExpand(isExpanded: boolean) {
    this.spotFundsSearchExpand = isExpanded
  }

  setSpotFundsSearchText(text: string) {
    this.spotFundsSearchText = text
  }

  setLoadingVisible(isVisible: boolean) {
    this.loadingVisible = isVisible
  }

  setIsBinaryPositionFirstLoad(isFirst: boolean) {
    this.isBinaryPositionFirstLoad = isFirst
  }

  setIsKeyBoardShow(isShown: boolean) {
    this.isKeyBoardShow = isShown
  }

  setMarginChartScrollRef(list: PageList | null) {
    this.marginChartScrollRef = list
  }

  setPositionOrder(record: margin.Position | null) {
    this.positionOrder = record
  }

  setOrdersOrder(record: margin.Order | null) {
    this.ordersOrder = record
  }

  setHistoryOrder(record: margin.ClosedTrade | null) {
    this.historyOrder = record
  }

  setSpotOrdersOrder(record: SpotOpenOrder | null) {
    this.spotOrdersOrder = record
  }

  setSpotHistoryOrder(record: SpotPastOrder | null) {
    this.spotHistoryOrder = record
  }

  setPerpetualOrder(record: PublishedOrder | null) {
    this.perpetualOrder = record
  }

  setPerpetualHistory(record: PublishedTrade | null) {
    this.perpetualHistory = record
  }

  setPerpetualPositionHistory(record: PublishedClosedPosition | null) {
    this.perpetualPositionHistory = record
  }

  setPerpetualPositionId(id: string) {
    this.perpetualPositionId = id
  }

  setPositionPopUpOrder(row: object | null) {
    this.positionPopUpOrder = row
  }

  setFocusItemKey(key: string) {
    this.focusItemKey = key
  }

  setShareHistoryRecordType(type: number) {
    this.shareHistoryRecordType = type
  }

  setIsShareHistoryRecord(isShown: boolean) {
    this.isShareHistoryRecord = isShown
  }

  setIsShowMarginAddMarginDialog(isShown: boolean) {
    this.isShowMarginAddMarginDialog = isShown
  }

  setPositionDialogVisible(isVisible: boolean) {
    this.positionDialogIsVisible = isVisible
  }

  setPositionDialogIsOderItem(isOrder: boolean) {
    this.positionDialogIsOderItem = isOrder
  }

  setPositionDialogIsCloseAll(isAll: boolean) {
    this.positionDialogIsCloseAll = isAll
  }

  setPositionDialogOrderId(id: string) {
    this.positionDialogOrderId = id
  }

  setPositionDialogCloseBtn() {
    this.positionDialogIsVisible = false
  }

  /**
   * Set this before calling pressSpotRevokeDialogConfirmBtn, with or without the dialog. It stays
   * until the next order replaces it or the user signs out.
   */
  setSpotRevokeDialogOrderInfo(order: SpotRevokeInfo) {
    this.spotRevokeDialogOrderInfo = order
  }

  openSpotRevokeDialog() {
    this.spotRevokeDialogIsVisible = true
  }

  closeSpotRevokeDialog() {
    this.spotRevokeDialogIsVisible = false
  }

  /**
   * Changing the id while a cancel is under way is allowed: the earlier callback then leaves the
   * dialog open for the new order.
   */
  setPerpetualRevokeOrderDialogOrderId(orderId: string) {
    this.perpetualRevokeOrderDialogOrderId = orderId
  }

  openPerpetualRevokeOrderDialog() {
    this.perpetualRevokeOrderDialogIsVisible = true
  }

  closePerpetualRevokeOrderDialog() {
    this.perpetualRevokeOrderDialogIsVisible = false
  }

  openPerpetualRevokeOrderAllDialog() {
    this.perpetualRevokeOrderAllDialogIsVisible = true
  }

  closePerpetualRevokeOrderAllDialog() {
    this.perpetualRevokeOrderAllDialogIsVisible = false
  }

  setPerpetualRevokePositionDialogOrderId(positionId: string) {
    this.perpetualRevokePositionDialogOrderId = positionId
  }

  openPerpetualRevokePositionDialog() {
    this.perpetualRevokePositionDialogIsVisible = true
  }

  closePerpetualRevokePositionDialog() {
    this.perpetualRevokePositionDialogIsVisible = false
  }

  openPerpetualRevokePositionAllDialog() {
    this.perpetualRevokePositionAllDialogIsVisible = true
  }

  closePerpetualRevokePositionAllDialog() {
    this.perpetualRevokePositionAllDialogIsVisible = false
  }
}

/**
 * The two instances share no state of their own. They differ in panel, positions, detail flag and
 * margin engine, while the perpetual lists come from the same Core.Launcher.perpetual in both.
 */
export const SheetPosition = new PositionSheetState({
  panel: Panel,
  positions: PositionPanel,
  details: SheetPositionContract,
  engine: () => Core.Launcher.cfd,
})
export const DemoSheetPosition = new PositionSheetState({
  panel: DemoPanel,
  positions: DemoPositionPanel,
  details: DemoSheetPositionContract,
  engine: () => Core.Launcher.demo.cfd,
})
tradeStores.register({ SheetPosition, DemoSheetPosition })
