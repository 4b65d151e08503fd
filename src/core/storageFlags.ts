/** The tabs of the positions sheet, as the frame filters know them. */
export const POSITION_TAB = {
  MARGIN: { POSITION: 'MARGIN_POSITION', ORDER: 'MARGIN_ORDER', HISTORY: 'MARGIN_HISTORY' },
  BINARY: { ORDER: 'BINARY_ORDER' },
  SPOT: { FUND: 'SPOT_FUND', ORDER: 'SPOT_ORDER', HISTORY: 'SPOT_HISTORY' },
  PERP: {
    POSITION: 'PERP_POSITION',
    ORDER: 'PERP_ORDER',
    POSITION_HISTORY: 'PERP_POSITION_HISTORY',
    TRADE_HISTORY: 'PERP_TRADE_HISTORY',
  },
} as const

/**
 * What the app shows at the moment, as plain values for the life of the process. Screens write them; the sockets
 * read them at every frame to drop what nobody sees.
 */
export class StorageFlags {
  /** The quote channel of the order sheet in view, which needs its prices whatever page lies under it. */
  orderChannel?: 'qts' | 'swap'
  private isInBackground = false
  private currentPage = ''
  private isPageChange = false
  private isTabChange = false
  private isInMultiPage = false
  private isDrawerOpen = false
  private marketTab = 0
  private isInAssetsPerpTab = false
  private isPerpQuoteReady = false
  private alertTab = ''
  positionTab = ''
  /** 0 lets every frame through; N drops one frame after every N. */
  private socketMessageSkipCountNumber = 0
  private platform_os: 'Android' | 'iOS' = 'Android'
  private fcmToken = ''

  get POSITION_TAB() {
    return POSITION_TAB
  }

  getIsInBackground = () => this.isInBackground
  setIsInBackground = (value: boolean) => {
    this.isInBackground = value
  }
  getCurrentPage = () => this.currentPage
  setCurrentPage = (value: string) => {
    this.currentPage = value
  }
  getIsPageChange = () => this.isPageChange
  setIsPageChange = (value: boolean) => {
    this.isPageChange = value
  }
  getIsTabChange = () => this.isTabChange
  setIsTabChange = (value: boolean) => {
    this.isTabChange = value
  }
  getIsInMultiPage = () => this.isInMultiPage
  setIsInMultiPage = (value: boolean) => {
    this.isInMultiPage = value
  }
  getIsDrawerOpen = () => this.isDrawerOpen
  setIsDrawerOpen = (value: boolean) => {
    this.isDrawerOpen = value
  }
  getMarketTab = () => this.marketTab
  setMarketTab = (value: number) => {
    this.marketTab = value
  }
  getIsInAssetsPerpTab = () => this.isInAssetsPerpTab
  setIsInAssetsPerpTab = (value: boolean) => {
    this.isInAssetsPerpTab = value
  }
  getIsPerpQuoteReady = () => this.isPerpQuoteReady
  setIsPerpQuoteReady = (value: boolean) => {
    this.isPerpQuoteReady = value
  }
  getAlertTab = () => this.alertTab
  setAlertTab = (value: string) => {
    this.alertTab = value
  }
  setPositionTab = (value = '') => {
    this.positionTab = value
  }
  getSocketMessageSkipCountNumber = () => this.socketMessageSkipCountNumber
  setSocketMessageSkipCountNumber = (value: number) => {
    this.socketMessageSkipCountNumber = value
  }
  getPlatformOs = () => this.platform_os
  setPlatformOs = (value: 'Android' | 'iOS') => {
    this.platform_os = value
  }
  getFcmToken = () => this.fcmToken
  setFcmToken = (value: string) => {
    this.fcmToken = value
  }
}
