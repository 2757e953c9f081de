/*
 * Joins the company routes and resolvers into one domain.
 */
import type { Domain } from '../../core/domain'
import { companyResolvers } from './graphql'
import { companyRoutes } from './routes'

export const domain: Domain = { routes: companyRoutes, resolvers: companyResolvers }
