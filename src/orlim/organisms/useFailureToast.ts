import { useRef } from 'react'

import { useTranslation } from '@/core/i18n'
import { useIsInFront } from '@/core/navigation'

import { useRevocableToast } from './ToastProvider'

/**
 * Tells that a change has failed, in the platform's own words where it has some. "An error has occurred" is enough only for
 * whoever still sees what it is about: others have left the form, and believe that all is saved.
 *
 * A new try begins with `tellFailure.takeBack()`: the last one's failure would stand over what it has saved.
 */
export function useFailureToast() {
  const { t } = useTranslation()
  const showToast = useRevocableToast()
  const isInFront = useIsInFront()
  const takeLastBack = useRef<() => void>(undefined)

  const tellFailure = (words?: string) => {
    takeLastBack.current =
      words || isInFront()
        ? showToast(words || t('common.error'), 'error')
        : showToast(t('common.not_saved_yet'), 'warning')
  }
  tellFailure.takeBack = () => takeLastBack.current?.()
  return tellFailure
}

export type TellFailure = ReturnType<typeof useFailureToast>
