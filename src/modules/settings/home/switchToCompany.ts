import { ErrorLogger } from '@/core/logging'
import { saveCurrentCompany } from '@/core/storage'
import { hasSucceeded, mayHaveArrived } from '@/data/http'
import { type CompanyModel, companyStore } from '@/data/stores/people'
import { updates } from '@/platform/updates'
import { beginAnew } from '@/session'

/** Whether the platform works in the company now. Where nobody can tell, a new start finds out. */
async function selectOnPlatform(company: CompanyModel): Promise<boolean> {
  try {
    return hasSucceeded(await company.rpc('select_current'))
  } catch (failure) {
    if (!mayHaveArrived(failure)) return false
    const isAnswered = await companyStore()
      .fetch()
      .then(hasSucceeded, () => false)
    return !isAnswered || companyStore().selected?.id === company.id
  }
}

/**
 * Has the platform work in another company, and begins the app anew there. Once the platform has gone there, nothing
 * keeps the app back: whatever is written on the screens of before would land in the wrong company.
 */
export async function switchToCompany(company: CompanyModel): Promise<void> {
  if (!(await selectOnPlatform(company))) throw new Error('The platform stays in the company')
  if (company.id) {
    await saveCurrentCompany(company.id).catch(error =>
      ErrorLogger.trackError(error, { hint: 'Keeping the company' }),
    )
  }
  await beginAnew(updates.reloadEverywhere) // other tabs share the session
}
