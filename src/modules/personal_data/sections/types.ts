import type { EmployeeModel } from '@/data/stores/people'
import type { EmployeeSettingsModel } from '@/modules/people'
import type { FormSection, FormValues } from '@/orlim/organisms/form/types'

/** Both records are those of the person whom the form is about, who need not be the one who fills it in. */
export interface SectionParams {
  employeeDetails: EmployeeSettingsModel
  currentEmployee: EmployeeModel
  /** Whether the fields can be changed. */
  canEditPersonal: boolean
  visible?: boolean
  /** As `useCountries` gives them. */
  countries: readonly { id: string; title: string }[]
  /** Words the heading as for somebody's first days. */
  isOnboarding?: boolean
}

/** A part of a form about an employee, with what its fields start from. */
export interface PersonalSection<Section = FormSection> {
  formSection: Section
  /** The same object until one of the records says something else. */
  defaultValues: FormValues
}
