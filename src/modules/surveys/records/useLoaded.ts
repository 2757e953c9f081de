import { type DependencyList, useState } from 'react'

import { inTime, useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'

/**
 * Loads one of the things that a form consists of, and again when an input changes. Until everything is known that is
 * to be asked for, `load` brings nothing.
 */
export function useLoaded<Loaded>(load: () => Promise<Loaded | undefined>, inputs: DependencyList) {
  const { t } = useTranslation()
  const [result, setResult] = useState<{ loaded?: Loaded; error?: string }>({})
  const [attempt, setAttempt] = useState(1)
  const { loading } = useAsyncData(
    async isLatest => {
      const next = await inTime(load()).then(
        loaded => ({ loaded }),
        () => ({ error: t('common.error') }),
      )
      if (isLatest()) setResult(next)
    },
    [...inputs, attempt],
  )
  return { ...result, loading, refresh: () => setAttempt(attempt + 1) }
}
