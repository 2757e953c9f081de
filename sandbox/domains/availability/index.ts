/*
 * Tells the client what is switched on: the route lists the feature flags, and the resolvers say
 * which modules and features the caller's own company has. The answers are worked out from the
 * availability state on each call, so a switch made there shows in the next one.
 */
import type { FeatureModel } from '@/data/rights/featureFlags/featureStore'
import type { AppRecord } from '../../core/appRecord'
import type { Domain } from '../../core/domain'
import { availability, featureAvailability, moduleAvailabilities } from './state'

export const domain: Domain = {
  routes: {
    'GET /features': call =>
      [...availability(call).flags].map(([id, enabled]) => ({
        id,
        enabled,
      })) satisfies AppRecord<FeatureModel>[],
  },

  resolvers: {
    companies: {
      moduleAvailabilities: (_source, _args, call) => moduleAvailabilities(call, call.me.company),
      // An id that belongs to no module gives undefined and drops out, so the answer can be
      // shorter than the list asked for.
      featureAvailabilities: (_source, { ids }: { ids?: string[] | null }, call) =>
        (ids ?? []).flatMap(id => featureAvailability(call, call.me.company, id) ?? []),
    },

    CompaniesFeatureAvailability: {
      additionalUnitPrice: () => null,
      currencyCode: () => null,
      description: () => null,
      externalProductIds: () => null,
      humanName: ({ name }: { name: string }) => name.replaceAll('_', ' '),
      type: () => 'boolean',
      usage: () => null,
      usageLimit: () => null,
    },
  },
}
