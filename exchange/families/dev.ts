import type { Routes } from '../routes'

/** What other services give a released app: its remote switches and a place to log events. */
export const devRoutes = (): Routes => ({
  'GET /dev/flags': () => ({
    margin_disable_version: '0.0.0',
    binary_disable_version: '0.0.0',
    perpetual_disable_version: '0.0.0',
    futures_enable: true,
    customer_support_url: '',
  }),
  'POST /dev/events': () => ({}),
})
