/*
 * Joins the route groups about users into a single table and has no handlers of its own.
 */
import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'
import { alertRoutes } from './user/alerts'
import { codeRoutes } from './user/codes'
import { identityRoutes } from './user/identity'
import { profileRoutes } from './user/profile'
import { registrationRoutes } from './user/registration'
import { rewardRoutes } from './user/rewards'
import { securityRoutes } from './user/security'
import { sessionRoutes } from './user/session'
import { socialRoutes } from './user/social'

/**
 * The groups are spread in order, so if two of them had the same method and path, the later one
 * would silently win.
 */
export const userRoutes = (exchange: Exchange): Routes => ({
  ...sessionRoutes(exchange),
  ...codeRoutes(exchange),
  ...registrationRoutes(exchange),
  ...socialRoutes(exchange),
  ...profileRoutes(exchange),
  ...identityRoutes(),
  ...securityRoutes(exchange),
  ...alertRoutes(exchange),
  ...rewardRoutes(exchange),
})
