import { useEffect, useState } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

import type { FormValues } from './types'

/**
 * What a `Form` starts from, held while somebody fills it in. Records change under a form, by answers that come late and
 * by each accepted request of a save; a `Form` that took every change would throw away what was typed, or refused.
 * Call `renew` once a save has succeeded as a whole.
 */
export function useHeldDefaults<Values extends FormValues>(latest: Values) {
  const [defaultValues, setDefaultValues] = useState(latest)
  const [renewals, setRenewals] = useState(0)
  const takeLatest = useEffectEvent(() => setDefaultValues(latest))
  useEffect(() => {
    if (renewals > 0) takeLatest()
  }, [renewals])
  return { defaultValues, renew: () => setRenewals(count => count + 1) }
}
