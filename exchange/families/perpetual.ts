import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'

export const perpetualRoutes = (_exchange: Exchange): Routes => ({})
