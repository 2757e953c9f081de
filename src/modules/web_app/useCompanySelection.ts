import { useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { saveCurrentCompany } from '@/core/storage'
import { useCurrentCompanyId } from '@/data/context'
import { isEndedSession, shareSessionWithPages } from '@/data/http'
import { companyStore } from '@/data/stores/people'
import { useToast } from '@/orlim/organisms/ToastProvider'

async function selectCompany(id: number | undefined) {
  if (!id) throw new Error("User doesn't have a current company ID")
  const company = companyStore().get(id)
  if (!company) throw new Error('Company not found with ID')
  if (isEndedSession(await company.rpc('select_current'))) throw new Error('The session has ended')
  await saveCurrentCompany(id)
}

/**
 * The platform's pages show the company that its session works on, to somebody whom they know by the device's cookies.
 * Both are seen to before the first page. For an observer: it follows the companies as they arrive.
 */
export function useCompanySelection() {
  const { t } = useTranslation()
  const showToast = useToast()
  const id = useCurrentCompanyId()
  const { length: count, selected } = companyStore()
  const [isReady, setIsReady] = useState(false)

  const { hasFailed, retry } = useAsyncData(async () => {
    if (isReady || (!selected && count === 0)) return
    try {
      if (!selected) await selectCompany(id)
    } catch (error) {
      showToast(t('common.error'), 'error')
      throw error
    }
    await shareSessionWithPages().catch(error => ErrorLogger.trackError(error, { type: 'WebApp' }))
    setIsReady(true)
  }, [id, count])
  return { isReady, hasFailed: hasFailed && !isReady, retry }
}
