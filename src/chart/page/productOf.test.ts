/*
 * Checks which symbol and which history path a product's code leads to.
 */
import { productOf } from './productOf'

/**
 * CL2703 is found through its contract code and becomes CL. The other codes match no entry and are
 * merely put in upper case.
 */
const cfd = { CL: { code: 'CL', contractCode: 'CL2703' } }

it.each([
  ['a margin contract', 'CL2703', false, 'CL', '/history/v2'],
  ['a newly listed spot pair', 'SOLUSDT_CC', false, 'SOLUSDT_CC', '/history'],
  ['any other spot pair', 'BTCUSDT_CC', false, 'BTCUSDT_CC', '/history/v2'],
  ['a perpetual contract', 'btc-usdt', true, 'BTC-USDT', '/history'],
])('asks the history that holds %s', (_, code, _isPerpetual, symbol, path) => {
  expect(productOf(code, { cfd, _domain: '', _isPerpetual, _newSpotList: ['SOLUSDT_CC'] })).toMatchObject({
    symbol,
    historyUrl: `/api/tv/tradingView${path}`,
  })
})
