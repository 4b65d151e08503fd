import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'

export const thirdPartyRoutes = (_exchange: Exchange): Routes => ({})
