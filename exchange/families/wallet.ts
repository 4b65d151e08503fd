import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'

export const walletRoutes = (_exchange: Exchange): Routes => ({})
