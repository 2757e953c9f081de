import { ErrorLogger } from '@/core/logging'
import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

import type { Verb } from './verbs'

/** What the signed-in person may do in the company, by scope and action. */
export class ContextlessPermissionModel extends Model<Record<string, Record<string, boolean>>> {}

export class ContextlessPermissionsCollection extends Collection<ContextlessPermissionModel> {
  override url() {
    return '/permissions/permissions/contextless_v2'
  }

  override model() {
    return ContextlessPermissionModel
  }
}

export const contextlessPermissionsStore = createSingleton(ContextlessPermissionsCollection, {
  emptiedForOthers: true,
})

/** The company-wide policy: it needs no record to look at. */
export class AccessPolicy {
  can(verb: Verb): boolean {
    const [scope = '', action = ''] = verb.split('.')
    return Boolean(contextlessPermissionsStore().at(0)?.get(scope)?.[action])
  }
}

/** Whether the signed-in person may do this in the company. Asked before the answers are there, it says no. */
export function pureCan(verb: Verb): boolean {
  try {
    return new AccessPolicy().can(verb)
  } catch (error) {
    ErrorLogger.trackError(error, { hint: 'Asking a permission of the company' })
    return false
  }
}
