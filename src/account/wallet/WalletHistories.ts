/*
 * Asks the server for one page of an account history at a time and has each answer checked against
 * historyPage. The public methods choose the URL and fill in defaults, then reach `page` directly,
 * through `windowed` for a time range, or through `movements` for deposits, withdrawals and sends.
 * No page is kept between calls, so the caller has to count them.
 */
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { Req } from '@/core/net/Req'
import { historyPage, type Page } from './answers'

const { wallet } = apiPaths

export type { Page }

/** A quiet request shows no loading overlay. */
type Paging = { page?: number; rows?: number; isQuiet?: boolean }
/** Texts such as "2026-05-01 00:00:00". */
type Window = { timeLe?: string; timeGe?: string }
/**
 * The time bounds have other names here than in Window, and the server gets them under these
 * names.
 */
type Movements = Paging & {
  srcCurrency?: string
  createTimeGe?: string
  createTimeLe?: string
  type?: number | string
}

/** What the servers remember of the user's accounts, page by page. */
export class WalletHistories {
  constructor(protected readonly req: Req) {}

  getContractFundHistory(query: Paging & Window = {}) {
    return this.windowed(wallet.marginAssets, query)
  }

  getContractFundTransferHistory(query: Paging & Window = {}) {
    return this.windowed(wallet.marginTransferAssets, query)
  }

  getContractFundBonusHistory(query: Paging & Window = {}) {
    return this.windowed(wallet.marginBonusHistory, query)
  }

  getSpotFundHistory(query: Paging & Window = {}) {
    return this.windowed(wallet.spotFundHistory, query)
  }

  getSpotTransferFundHistory(query: Paging & Window = {}) {
    return this.windowed(wallet.spotTransferFundHistory, query)
  }

  getSpotWalletDepositHistory({ page = 1, rows = 20, isQuiet }: Paging = {}) {
    return this.page(wallet.spotWalletDepositHistory, { page, rows }, !isQuiet)
  }

  getSpotWalletWithdrawHistory({ page = 1, rows = 20, isQuiet }: Paging = {}) {
    return this.page(wallet.spotWalletWithdrawHistory, { page, rows }, !isQuiet)
  }

  /** The fund records of one kind: 5 for trades with other users, 7 for binary options. */
  getSpotFundsHistory(query: { type?: number; currency?: string; page?: number; size?: number } = {}) {
    // The page length is called `size` here, not `rows`. The false below makes this request quiet
    // every time.
    const { type, currency, page = 1, size = 20 } = query
    return this.page(wallet.spotFundsHistory, { action: 'more', type, currency, page, size }, false)
  }

  /** A coin's deposits and withdrawals. */
  getDepositWithdrawHistory(query: Movements & { currencyType?: number } = {}, isQuiet = false) {
    // A page has 15 rows by default, against 20 in the other histories. Quietness comes from the
    // second argument; an isQuiet inside the query is not read.
    const { srcCurrency, currencyType = 1, createTimeGe, createTimeLe, page = 1, rows = 15, type } = query
    return this.movements(
      { srcCurrency, currencyType, createTimeGe, createTimeLe, page, rows, type },
      isQuiet,
    )
  }

  getFiatDepositWithdrawHistory(query: Movements = {}) {
    const { srcCurrency, createTimeGe, createTimeLe, page = 1, rows = 20, type } = query
    return this.movements({ srcCurrency, createTimeGe, createTimeLe, page, rows, type }, query.isQuiet)
  }

  /** What went to other users and came from them. */
  getExchangeHistory(query: Omit<Movements, 'srcCurrency'> & { currency?: string } = {}) {
    const { currency, createTimeGe, createTimeLe, page = 1, rows = 20, type } = query
    const fields = { currency, createTimeGe, createTimeLe, page, rows, type }
    // The URL is that of deposits and withdrawals, so these two flags set the request apart.
    return this.movements({ ...fields, digital: true, transfer: true }, query.isQuiet)
  }

  /**
   * Defaults replace only undefined: a page of 0 is sent as 0.
   */
  private windowed(url: string, { page = 1, rows = 20, timeLe, timeGe, isQuiet }: Paging & Window) {
    return this.page(url, { page, rows, timeLe, timeGe }, !isQuiet)
  }

  /**
   * `animate` is the opposite of isQuiet, so callers negate it.
   */
  private page(url: string, data: Fields, animate = true) {
    return this.req.connect({ url, data, animate, answer: historyPage })
  }

  /**
   * Passes on just the rows and the total, which may be undefined. A failed request rejects here
   * too.
   */
  private async movements(query: Fields, isQuiet = false): Promise<Page> {
    const { data, total } = await this.page(wallet.depositWithdrawHistory, query, !isQuiet)
    return { data, total }
  }
}
