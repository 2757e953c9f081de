import type { FormSection, FormValues } from './types'

/** Whether a mandatory field is still empty, in hidden sections too. A zero counts as empty. */
export function isAnySectionInvalid(values: FormValues, sections: readonly FormSection[]): boolean {
  const mandatory = sections.flatMap(({ fields = [] }) =>
    fields.filter(field => field.mandatory).map(({ name }) => name),
  )
  return mandatory.some(name => name in values && !values[name])
}
