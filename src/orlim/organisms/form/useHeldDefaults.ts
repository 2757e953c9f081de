import { useRef, useState } from 'react'

import type { FormValues } from './types'

/** An emptied field holds a text, one that was never filled none. */
const isSame = (one: unknown, other: unknown) => (one ?? '') === (other ?? '')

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

  const sent = useRef(new Set<string>())

  const isChanged = (name: string, value: unknown) => !isSame(value, defaultValues[name])
  const isStored = (name: string, value: unknown) => name in latest && isSame(value, latest[name])

  /**
   * What a save has to send: the fields that were changed here, unless the platform has the change already. Others may have
   * changed the rest. A field that was put back is sent if an earlier save, refused in part, has sent its change: the
   * platform may have that by now.
   */
  const findChanges = <Values extends FormValues>(values: Values): Partial<Values> => {
    const changes = Object.entries(values).filter(([name, value]) =>
      isChanged(name, value) ? !isStored(name, value) : sent.current.has(name),
    )
    return Object.fromEntries(changes) as Partial<Values>
  }
  /** The same, for a save that begins. */
  const takeChanges = <Values extends FormValues>(values: Values): Partial<Values> => {
    for (const [name, value] of Object.entries(values)) if (isChanged(name, value)) sent.current.add(name)
    return findChanges(values)
  }
  return {
    heldDefaults: { defaultValues, setDirtyFields: setIsHeld },
    findChanges,
    takeChanges,
    renew: () => {
      sent.current.clear()
      setIsHeld(false)
    },
  }
}

/**
 * A form's values with null in every gap, for one whose rules take it. The form's library would show again what stood in a
 * field at first when its new value is undefined.
 */
export const withNulls = (values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, value ?? null]))
