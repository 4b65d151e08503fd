/*
 * Builds the history requests as plain functions that are handed the connection and keep no state.
 * Each exported function sets the defaults for its kind of query and names the fields to send. All
 * of them end in `fetchPage`, which checks the answer as a historyPage; the three for movements
 * pass through `fetchMovements` first, as they share one URL.
 */
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { Req } from '@/core/net/Req'
import { historyPage, type Page } from './answers'

const { wallet } = apiPaths

/** A quiet request shows no loading overlay. */
export type Paging = { page?: number; rows?: number; isQuiet?: boolean }
/** Times are texts such as "2026-05-01 00:00:00". */
export type PeriodQuery = Paging & { timeLe?: string; timeGe?: string }
export type FundQuery = { type?: number; currency?: string; page?: number; size?: number }

type MovementQuery = Paging & { createTimeGe?: string; createTimeLe?: string; type?: number | string }
/**
 * Coins and fiat are filtered by `srcCurrency`, sends by `currency`; the names go to the server as
 * they are.
 */
export type FiatQuery = MovementQuery & { srcCurrency?: string }
export type CoinQuery = FiatQuery & { currencyType?: number }
export type SendQuery = MovementQuery & { currency?: string }

/**
 * The default also covers callers that pass on an undefined isQuiet, so the overlay shows unless
 * quiet is asked for.
 */
const fetchPage = (req: Req, url: string, data: Fields, isQuiet = false) =>
  req.connect({ url, data, animate: !isQuiet, answer: historyPage })

async function fetchMovements(req: Req, query: Fields, isQuiet?: boolean): Promise<Page> {
  const { data, total } = await fetchPage(req, wallet.depositWithdrawHistory, query, isQuiet)
  return { data, total }
}

export const byPage = (req: Req, url: string, { page = 1, rows = 20, isQuiet }: Paging) =>
  fetchPage(req, url, { page, rows }, isQuiet)

export const byPeriod = (
  req: Req,
  url: string,
  { page = 1, rows = 20, timeLe, timeGe, isQuiet }: PeriodQuery,
) => fetchPage(req, url, { page, rows, timeLe, timeGe }, isQuiet)

/**
 * Always quiet, hence no isQuiet in FundQuery.
 */
export const funds = (req: Req, { type, currency, page = 1, size = 20 }: FundQuery) =>
  fetchPage(req, wallet.spotFundsHistory, { action: 'more', type, currency, page, size }, true)

/**
 * The third argument decides about the overlay, not query.isQuiet.
 */
export function coinMovements(req: Req, query: CoinQuery, isQuiet: boolean) {
  const { srcCurrency, currencyType = 1, createTimeGe, createTimeLe, page = 1, rows = 15, type } = query
  return fetchMovements(
    req,
    { srcCurrency, currencyType, createTimeGe, createTimeLe, page, rows, type },
    isQuiet,
  )
}

export function fiatMovements(req: Req, query: FiatQuery) {
  const { srcCurrency, createTimeGe, createTimeLe, page = 1, rows = 20, type } = query
  return fetchMovements(req, { srcCurrency, createTimeGe, createTimeLe, page, rows, type }, query.isQuiet)
}

export function sends(req: Req, query: SendQuery) {
  const { currency, createTimeGe, createTimeLe, page = 1, rows = 20, type } = query
  const fields = { currency, createTimeGe, createTimeLe, page, rows, type }
  // Without these flags the request would differ from fiatMovements only in the name of its
  // currency field.
  return fetchMovements(req, { ...fields, digital: true, transfer: true }, query.isQuiet)
}
