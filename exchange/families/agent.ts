import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'

export const agentRoutes = (_exchange: Exchange): Routes => ({})
