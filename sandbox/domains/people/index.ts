/*
 * Joins both route tables and the resolvers into one domain for the core.
 */
import type { Domain } from '../../core/domain'
import { peopleResolvers } from './graphql'
import { personalDataRoutes } from './personalData'
import { peopleRoutes } from './routes'

export const domain: Domain = {
  routes: { ...peopleRoutes, ...personalDataRoutes },
  resolvers: peopleResolvers,
}
