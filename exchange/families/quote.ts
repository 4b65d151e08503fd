/*
 * Adds no routes: the table is empty whatever exchange is passed in.
 */
import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'

export const quoteRoutes = (_exchange: Exchange): Routes => ({})
