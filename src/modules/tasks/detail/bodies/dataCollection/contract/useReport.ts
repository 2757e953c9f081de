/*
 * Passes a contract form's state on to the shared data collection provider, on mount and again
 * when values, isDirty or isValid differ. One set of changes goes out twice: as custom field
 * corrections, and as the values of the contract category.
 */
import { useEffect } from 'react'

import type { FormValues } from '@/orlim/organisms/form/types'
import type { useHeldDefaults } from '@/orlim/organisms/form/useHeldDefaults'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { DataCollectionCategory, useEmployeeDataCollectionProvider } from '../../../../records'
import type { useCustomFieldsForm } from './useCustomFieldsForm'

interface Report extends Pick<ReturnType<typeof useHeldDefaults>, 'findChanges' | 'takeChanges'> {
  values: FormValues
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
  findChanges,
  takeChanges,
  isDirty,
  isValid,
  payrollPosition,
  toCorrection,
}: Report) {
  const { saving, onValuesChange, setContractFieldsData } = useEmployeeDataCollectionProvider()

  // Runs when saving begins, yet sees the values of the latest render, although the effect depends
  // on saving alone.
  const rememberSent = useEffectEvent(() => void takeChanges(values))
  useEffect(() => {
    if (saving) rememberSent()
  }, [saving])

  const report = useEffectEvent(() => {
    const changes = findChanges(values)
    // Without changes the category gets an empty object. Otherwise payrollPosition is spread last
    // and wins over a change of the same name.
    const isAnyChanged = Object.keys(changes).length > 0
    setContractFieldsData(toCorrection(changes))
    onValuesChange(
      DataCollectionCategory.ContractData,
      isAnyChanged ? { ...changes, ...payrollPosition } : {},
      isDirty,
      isValid,
    )
  })
  // Compared as text, since a new object with equal contents would otherwise report again.
  const valuesText = JSON.stringify(values)
  useEffect(() => report(), [valuesText, isDirty, isValid])
}
