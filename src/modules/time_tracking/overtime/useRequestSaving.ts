/*
 * Wraps the sending of an overtime request with a busy flag and a toast for either outcome. The
 * caller passes the call to make and gets back true or false, never a rejection from it.
 */
import { useState } from 'react'

import { log } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { hasSucceeded } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { getComplaintAbout, getMessage } from '../failures'

/** Saves a request once, and tells what came of it. What was typed stays when the platform refuses it. */
export function useRequestSaving() {
  const { t } = useTranslation()
  const showToast = useToast()
  const [isSaving, setIsSaving] = useState(false)

  const save = async (send: () => Promise<unknown>): Promise<boolean> => {
    setIsSaving(true)
    try {
      // An answer without success is thrown, so it takes the same path as a failed call.
      if (!hasSucceeded(await send())) throw new Error(t('common.error'))
      showToast(t('screens.clock_in.overtime_request.success'))
      return true
    } catch (failure) {
      const aboutDate = getComplaintAbout(failure, 'date')
      const complaint = aboutDate && `${t('screens.clock_in.overtime_request.date')} ${aboutDate}`
      const message = getMessage(failure) ?? complaint ?? t('common.error')
      void log(message)
      showToast(message, 'error')
      // Only a failure frees the form again; after a success the flag stays on.
      setIsSaving(false)
      return false
    }
  }
  return { isSaving, save }
}
