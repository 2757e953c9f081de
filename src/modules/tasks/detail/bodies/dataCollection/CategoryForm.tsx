import { useEffect, useState } from 'react'
import type { z } from 'zod'

import { Form } from '@/orlim/organisms/form/Form'
import type { FormSection, FormValues } from '@/orlim/organisms/form/types'
import { useHeldDefaults } from '@/orlim/organisms/form/useHeldDefaults'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { type FormCategory, useEmployeeDataCollectionProvider } from '../../../records'

type Schema = z.ZodType<FormValues, FormValues>

interface CategoryFormProps {
  category: FormCategory
  /** A function is asked again after each change. */
  section: FormSection | ((values: FormValues) => FormSection)
  /** A function is told what the fields started from. */
  schema: Schema | ((stored: FormValues) => Schema)
  defaultValues: FormValues
  /** The platform takes all of its fields together, or none. */
  isOneValue?: boolean
}

/**
 * The form of one category. It tells the task what it holds and saves nothing itself. Of its values it reports those that
 * are changed: the others may have been put right by somebody else meanwhile.
 */
export function CategoryForm({
  category,
  section,
  schema,
  defaultValues: latestValues,
  isOneValue = false,
}: CategoryFormProps) {
  const { saving, onValuesChange } = useEmployeeDataCollectionProvider()
  const { heldDefaults, findChanges, takeChanges } = useHeldDefaults(latestValues)
  const [values, setValues] = useState<FormValues>({})
  const [isDirty, setIsDirty] = useState(false)
  const [isValid, setIsValid] = useState(false)

  const rememberSent = useEffectEvent(() => void takeChanges(values))
  useEffect(() => {
    if (saving) rememberSent()
  }, [saving])

  const report = useEffectEvent(() => {
    const changes = isDirty ? findChanges(values) : {}
    const isAnyChanged = Object.keys(changes).length > 0
    onValuesChange(category, isAnyChanged && isOneValue ? values : changes, isDirty, isValid)
  })
  const valuesText = JSON.stringify(values)
  useEffect(() => report(), [isValid, isDirty, valuesText])

  return (
    <Form
      {...heldDefaults}
      showsErrorsAtOnce
      sections={held => [typeof section === 'function' ? section(held) : section]}
      schema={typeof schema === 'function' ? schema(heldDefaults.defaultValues) : schema}
      setValues={setValues}
      setIsValid={setIsValid}
      setDirtyFields={() => {
        heldDefaults.setDirtyFields(true)
        setIsDirty(true)
      }}
    />
  )
}
