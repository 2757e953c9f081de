/*
 * Hands the planning resolvers over as a domain, without any routes.
 */
import type { Domain } from '../../core/domain'
import { planningResolvers } from './graphql'

export const domain: Domain = { resolvers: planningResolvers }
