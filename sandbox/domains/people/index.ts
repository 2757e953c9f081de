import type { Domain } from '../../core/domain'
import { peopleResolvers } from './graphql'
import { people } from './state'

export const domain: Domain = { state: [people], resolvers: peopleResolvers }
