import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'

export const paymentRoutes = (_exchange: Exchange): Routes => ({})
