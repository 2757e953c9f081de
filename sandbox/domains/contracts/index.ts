/*
 * Joins the contract routes and resolvers into one domain.
 */
import type { Domain } from '../../core/domain'
import { contractResolvers } from './graphql'
import { contractRoutes } from './routes'

export const domain: Domain = { routes: contractRoutes, resolvers: contractResolvers }
