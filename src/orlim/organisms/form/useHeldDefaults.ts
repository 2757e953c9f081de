import { useState } from 'react'

import type { FormValues } from './types'

/**
 * What a `Form` starts from: the latest records as long as nothing is changed in it, then the ones from before that.
 * Records change under a form, by answers that come late and by each accepted request of a save; a form that took
 * every change would throw away what was typed, or refused.
 *
 *     const { heldDefaults, renew } = useHeldDefaults(latest)
 *     <Form {...heldDefaults} onSubmit={async values => (await save(values)) && renew()} … />
 *
 * Call `renew` once a save has succeeded as a whole.
 */
export function useHeldDefaults(latest: FormValues) {
  const [isHeld, setIsHeld] = useState(false)
  const [defaultValues, setDefaultValues] = useState(latest)
  if (!isHeld && JSON.stringify(latest) !== JSON.stringify(defaultValues)) setDefaultValues(latest)
  return {
    heldDefaults: { defaultValues, setDirtyFields: setIsHeld },
    renew: () => setIsHeld(false),
  }
}
