import { inTime } from '@/core/hooks'
import { ErrorLogger } from '@/core/logging'
import { saveCurrentCompany } from '@/core/storage'
import { hasSucceeded, HttpError, isPlatformAway } from '@/data/http'
import { type CompanyModel, companyStore } from '@/data/stores/people'

import { beginAnew } from '../records/beginAnew'

async function selectOnPlatform(company: CompanyModel): Promise<boolean> {
  try {
    const answer = await inTime(company.rpc('select_current'))
    return !answer || hasSucceeded(answer)
  } catch (error) {
    if (error instanceof HttpError && !isPlatformAway(error)) return false
    // Only the answer may be lost. Where nobody can tell, a new start finds out which company it is.
    const isAnswered = await inTime(companyStore().fetch()).then(hasSucceeded, () => false)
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
  await beginAnew()
}
