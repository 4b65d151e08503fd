import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'

export const gameRoutes = (_exchange: Exchange): Routes => ({})
