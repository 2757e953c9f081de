import { createAtom, type IAtom } from 'mobx'

import { graphqlClient } from '@/data/graphql'
import { CompanyModuleAvailabilityFragmentDoc } from '@/data/graphql/generated/fragments/CompanyModuleAvailability'
import { hasFeature } from '@/data/rights'

import type { ModuleId } from './ids'

const fragment = CompanyModuleAvailabilityFragmentDoc
const toCacheId = (module: ModuleId) => `CompaniesModuleAvailability:${module}`

const read = (module: ModuleId) =>
  graphqlClient.readFragment({ id: toCacheId(module), fragment })?.available ?? false

/** Lets observers follow whether a module is there. It listens to the cache only while somebody observes it. */
function createModuleAtom(module: ModuleId): IAtom {
  let end = () => {}
  const listen = () => {
    let known = read(module)
    const compare = () => {
      if (read(module) === known) return
      known = !known
      atom.reportChanged()
    }
    // Compared a moment later: what is read while the cache is telling of a change, it remembers with all its records, even
    // beyond the sign-out.
    const subscription = graphqlClient
      .watchFragment({ from: toCacheId(module), fragment })
      .subscribe(() => void Promise.resolve().then(compare))
    end = () => subscription.unsubscribe()
  }
  const atom = createAtom(`module ${module}`, listen, () => end())
  return atom
}

const atoms = new Map<ModuleId, IAtom>()

/**
 * Whether the company has the module, as far as this device knows: it never asks the platform. The answer may come
 * late, on a bad line; observers are rendered anew with it.
 */
export function isModuleAvailable(module: ModuleId): boolean {
  const atom = atoms.get(module) ?? createModuleAtom(module)
  atoms.set(module, atom)
  atom.reportObserved()
  return read(module)
}

/** While companies are moved to packages, the flags of before decide for those that have not been moved yet. */
const isPackaged = () => hasFeature('dev_packaging_paywalls')

export const expensesModuleEnabled = () =>
  isPackaged() ? isModuleAvailable('expenses') : hasFeature('expenses_v2')

export const shiftManagementModuleEnabled = () =>
  isPackaged() ? isModuleAvailable('shift_management') : hasFeature('shift_management')

export const timeoffModuleEnabled = () => isModuleAvailable('timeoff')

export const hasTimeTrackingModule = () => isModuleAvailable('time_tracking')
