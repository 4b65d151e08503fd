import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'

export const earnRoutes = (_exchange: Exchange): Routes => ({})
