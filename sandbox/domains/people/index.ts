import type { Domain } from '../../core/domain'
import { peopleResolvers } from './graphql'
import { peopleRoutes } from './routes'

export const domain: Domain = { routes: peopleRoutes, resolvers: peopleResolvers }
