import type { Domain } from '../../core/domain'
import { peopleResolvers } from './graphql'
import { peopleRoutes } from './routes'
import { people } from './state'

export const domain: Domain = { state: [people], routes: peopleRoutes, resolvers: peopleResolvers }
