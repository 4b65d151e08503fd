import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'

export const marginRoutes = (_exchange: Exchange): Routes => ({})
