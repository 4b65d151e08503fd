import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'

export const userRoutes = (_exchange: Exchange): Routes => ({})
