import type { Domain } from '../../core/domain'
import { companyResolvers } from './graphql'
import { company } from './state'

export const domain: Domain = { state: [company], resolvers: companyResolvers }
