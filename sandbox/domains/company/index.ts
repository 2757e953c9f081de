import type { Domain } from '../../core/domain'
import { companyResolvers } from './graphql'
import { companyRoutes } from './routes'
import { company } from './state'

export const domain: Domain = { state: [company], routes: companyRoutes, resolvers: companyResolvers }
