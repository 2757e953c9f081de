import type { z } from 'zod'

import { withWholeAccount } from '@/modules/personal_data'
import { Form } from '@/orlim/organisms/form/Form'
import type { FormSection, FormValues } from '@/orlim/organisms/form/types'

import { type FormCategory, useEmployeeDataCollectionProvider } from '../../../records'
import { useReport } from './useReport'

type Schema = z.ZodType<FormValues, FormValues>

interface CategoryFormProps {
  category: FormCategory
  /** A function is asked again after each change. */
  section: FormSection | ((values: FormValues) => FormSection)
  /** A function is told what the fields started from. */
  schema: Schema | ((stored: FormValues) => Schema)
  defaultValues: FormValues
}

/**
 * The form of one category. It tells the task what it holds and saves nothing itself. Of its values it reports those that
 * are changed: the others may have been put right by somebody else meanwhile. Only an account goes whole.
 */
export function CategoryForm({ category, section, schema, defaultValues }: CategoryFormProps) {
  const { onValuesChange } = useEmployeeDataCollectionProvider()
  const form = useReport(defaultValues, ({ values, changes, isDirty, isValid }) =>
    onValuesChange(category, withWholeAccount(changes, values), isDirty, isValid),
  )
  return (
    <Form
      {...form}
      showsErrorsAtOnce
      sections={held => [typeof section === 'function' ? section(held) : section]}
      schema={typeof schema === 'function' ? schema(form.defaultValues) : schema}
    />
  )
}
