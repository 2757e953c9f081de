/*
 * Five small forms for a data collection task, all built alike. The props become the parameters of
 * a profile form hook, which returns a section and default values, and CategoryForm gets these
 * together with a stricter schema and the category to report under. Everything is drawn from the
 * profile's own forms, so a change to one of those hooks shows up here too.
 */
import { observer } from 'mobx-react-lite'

import type { EmployeeModel } from '@/data/stores/people'
import type { EmployeeSettingsModel } from '@/modules/people'
import {
  useCanEditPersonal,
  useCountries,
  useFormAddress,
  useFormEmergencyContact,
  useFormPayroll,
  useFormPersonalInformation,
  useFormPersonalSituation,
} from '@/modules/personal_data'
import type { FormSection } from '@/orlim/organisms/form/types'

import { DataCollectionCategory, type TaskDetail } from '../../../records'
import { CategoryForm } from './CategoryForm'
import {
  adressSchema,
  emergencyContactSchema,
  payrollSchema,
  personalInfoSchema,
  personalSituationSchema,
} from './schemas'

export interface CategoryProps {
  task: TaskDetail
  /** Both are those of the person whom the task is about. */
  employeeDetails: EmployeeSettingsModel
  currentEmployee: EmployeeModel
  /** Of the company's own questions, if only some are asked. */
  fieldIds?: readonly number[]
}

/**
 * A hook itself, since it calls others, so it has to run unconditionally at the top of a
 * component. Editing rights are worked out for the person whom the task is about.
 */
export const useSectionParams = ({ employeeDetails, currentEmployee }: CategoryProps) => ({
  employeeDetails,
  currentEmployee,
  canEditPersonal: useCanEditPersonal(currentEmployee),
  countries: useCountries(),
  isOnboarding: true,
})

/**
 * Copies the section and its fields, so that the hook's own objects stay untouched, and overrides
 * whatever mandatory said before. A section without fields keeps none. It suits only forms whose
 * schema has no optional field.
 */
const withAllMandatory = (section: FormSection): FormSection => ({
  ...section,
  fields: section.fields?.map(field => ({ ...field, mandatory: true })),
})

/**
 * The fields keep their own mandatory flags, because preferredName and preferredPronouns may stay
 * empty. The schema is handed over uncalled: it is a function of the stored values, which it needs
 * to accept an unchanged phone number.
 */
export const GeneralInformation = observer((props: CategoryProps) => {
  const { formSection, defaultValues } = useFormPersonalInformation(useSectionParams(props))
  return (
    <CategoryForm
      category={DataCollectionCategory.GeneralInformation}
      section={formSection}
      schema={personalInfoSchema}
      defaultValues={defaultValues}
    />
  )
})

/**
 * As with the general information, the flags stay as they are, since addressLine2 is optional.
 * This schema is a finished object, for nothing in it depends on what was stored.
 */
export const Address = observer((props: CategoryProps) => {
  const { formSection, defaultValues } = useFormAddress(useSectionParams(props))
  return (
    <CategoryForm
      category={DataCollectionCategory.Address}
      section={formSection}
      schema={adressSchema}
      defaultValues={defaultValues}
    />
  )
})

export const EmergencyContact = observer((props: CategoryProps) => {
  const { formSection, defaultValues } = useFormEmergencyContact(useSectionParams(props))
  return (
    <CategoryForm
      category={DataCollectionCategory.EmergencyContact}
      section={withAllMandatory(formSection)}
      schema={emergencyContactSchema}
      defaultValues={defaultValues}
    />
  )
})

/** The percentage that is withheld from the salary. */
export const FiscalResidence = observer((props: CategoryProps) => {
  // The schema takes whole numbers from 0 to 100, or the stored text unchanged: a stored '15.25'
  // passes, a newly typed '15.5' does not.
  const { formSection, defaultValues } = useFormPayroll(useSectionParams(props))
  return (
    <CategoryForm
      category={DataCollectionCategory.FiscalResidence}
      section={withAllMandatory(formSection)}
      schema={payrollSchema}
      defaultValues={defaultValues}
    />
  )
})

/** The percentage of a disability. */
export const PersonalSituation = observer((props: CategoryProps) => {
  // Unlike the withheld percentage, this one may have decimals, such as '33,5', and its schema
  // needs no stored values.
  const { formSection, defaultValues } = useFormPersonalSituation(useSectionParams(props))
  return (
    <CategoryForm
      category={DataCollectionCategory.PersonalSituation}
      section={withAllMandatory(formSection)}
      schema={personalSituationSchema}
      defaultValues={defaultValues}
    />
  )
})
