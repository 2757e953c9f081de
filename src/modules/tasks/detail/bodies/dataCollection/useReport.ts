import { useEffect, useRef } from 'react'

import type { FormValues } from '@/orlim/organisms/form/types'
import { useHeldDefaults } from '@/orlim/organisms/form/useHeldDefaults'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useEmployeeDataCollectionProvider } from '../../../records'

interface Held {
  values: FormValues
  /** Something was changed, if only for a moment. */
  isDirty: boolean
  isValid: boolean
}

interface Report extends Held {
  /** What a save has to send. What nobody touched stays out: colleagues may have put it right meanwhile. */
  changes: FormValues
  hasChanges: boolean
}

/**
 * What a `Form` is given so that the task knows with each letter what it holds. Nothing of it is kept in React's state: a
 * press that comes together with the last letters would save what was drawn before them.
 */
export function useReport(latestValues: FormValues, report: (held: Report) => void) {
  const { saving } = useEmployeeDataCollectionProvider()
  const { heldDefaults, findChanges, takeChanges } = useHeldDefaults(latestValues)
  const held = useRef<Held>({ values: {}, isDirty: false, isValid: false })

  const rememberSent = useEffectEvent(() => void takeChanges(held.current.values))
  useEffect(() => {
    if (saving) rememberSent()
  }, [saving])

  const tell = (news: Partial<Held>) => {
    Object.assign(held.current, news)
    const changes = findChanges(held.current.values)
    const hasChanges = Object.keys(changes).length > 0
    held.current.isDirty ||= hasChanges
    report({ ...held.current, changes, hasChanges })
  }
  return {
    ...heldDefaults,
    setValues: (values: FormValues) => tell({ values }),
    setIsValid: (isValid: boolean) => tell({ isValid }),
  }
}
