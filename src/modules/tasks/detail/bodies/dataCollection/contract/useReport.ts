import { useEffect, useRef } from 'react'

import type { FormValues } from '@/orlim/organisms/form/types'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { DataCollectionCategory, useEmployeeDataCollectionProvider } from '../../../../records'
import type { useCustomFieldsForm } from './useCustomFieldsForm'

interface Report {
  values: FormValues
  defaultValues: FormValues
  isDirty: boolean
  isValid: boolean
  /** Goes out with every change. */
  payrollPosition: FormValues
  toCorrection: ReturnType<typeof useCustomFieldsForm>['toCorrection']
}

/**
 * Tells whoever saves the task what was changed, each time that something is. What nobody touched stays out: colleagues
 * may have put it right meanwhile.
 */
export function useReport({
  values,
  defaultValues,
  isDirty,
  isValid,
  payrollPosition,
  toCorrection,
}: Report) {
  const { saving, onValuesChange, setContractFieldsData } = useEmployeeDataCollectionProvider()

  const differs = (name: string) => (values[name] ?? '') !== (defaultValues[name] ?? '')
  // What was sent may be stored, though the answer was lost: taking it back is a change from then on.
  const sent = useRef(new Set<string>())
  const rememberSent = useEffectEvent(() => {
    for (const name of Object.keys(values)) if (differs(name)) sent.current.add(name)
  })
  useEffect(() => {
    if (saving) rememberSent()
  }, [saving])

  const report = useEffectEvent(() => {
    const isChanged = (name: string) => sent.current.has(name) || differs(name)
    setContractFieldsData(toCorrection(values, isChanged))
    const changes = Object.fromEntries(Object.entries(values).filter(([name]) => isChanged(name)))
    onValuesChange(DataCollectionCategory.ContractData, { ...changes, ...payrollPosition }, isDirty, isValid)
  })
  const valuesText = JSON.stringify(values)
  useEffect(() => report(), [valuesText, isDirty, isValid])
}
