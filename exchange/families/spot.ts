import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'

export const spotRoutes = (_exchange: Exchange): Routes => ({})
