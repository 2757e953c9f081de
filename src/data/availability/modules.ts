import { graphqlClient } from '@/data/graphql'
import { CompanyModuleAvailabilityFragmentDoc } from '@/data/graphql/generated/fragments/CompanyModuleAvailability'
import { hasFeature } from '@/data/rights'

import type { ModuleId } from './ids'

/** Whether the company has the module, as far as this device knows: it never asks the platform. */
export function isModuleAvailable(module: ModuleId): boolean {
  const availability = graphqlClient.readFragment({
    id: `CompaniesModuleAvailability:${module}`,
    fragment: CompanyModuleAvailabilityFragmentDoc,
  })
  return availability?.available ?? false
}

/** While companies are moved to packages, the flags of before decide for those that have not been moved yet. */
const isPackaged = () => hasFeature('dev_packaging_paywalls')

export const expensesModuleEnabled = () =>
  isPackaged() ? isModuleAvailable('expenses') : hasFeature('expenses_v2')

export const shiftManagementModuleEnabled = () =>
  isPackaged() ? isModuleAvailable('shift_management') : hasFeature('shift_management')

export const timeoffModuleEnabled = () => isModuleAvailable('timeoff')

export const hasTimeTrackingModule = () => isModuleAvailable('time_tracking')
