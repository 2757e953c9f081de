/*
 * Edits somebody's personal data in one form put together from eight parts, each bringing its own
 * default values and section. The merged defaults are held while the person types, and the schema
 * is built from them. On submit the save gets all values, the changes among them and the country
 * of the tax ID. The defaults are renewed only when everything was saved.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'

import { log, logEvents } from '@/core/analytics'
import {
  useCanEditPersonal,
  useCountries,
  useFormAddress,
  useFormBank,
  useFormEmergencyContact,
  useFormIdentifier,
  useFormPayroll,
  useFormPersonalInformation,
  useFormPersonalSituation,
  useTaxForm,
  validCountryIdentifier,
} from '@/modules/personal_data'
import { Loader } from '@/orlim/atoms/Loader'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Form } from '@/orlim/organisms/form/Form'
import type { FormValues } from '@/orlim/organisms/form/types'
import { useHeldDefaults, withNulls } from '@/orlim/organisms/form/useHeldDefaults'

import type { EmployeeFormProps } from '../components/EmployeeFormScreen'
import { personalFields, personalSchema } from './personalSchema'
import { useSavePersonalData } from './useSavePersonalData'

export const PersonalForm = observer(function PersonalForm({
  employeeDetails,
  currentEmployee,
  setOnSubmit,
}: EmployeeFormProps) {
  useEffect(() => {
    log(logEvents.settings.profile, { profile_type: 'personal' })
    log(logEvents.settings.personal)
  }, [])
  const canEditPersonal = useCanEditPersonal(currentEmployee)
  const params = { employeeDetails, currentEmployee, canEditPersonal, countries: useCountries() }

  const information = useFormPersonalInformation(params)
  const identifier = useFormIdentifier(params)
  const address = useFormAddress(params)
  const tax = useTaxForm(params)
  const contact = useFormEmergencyContact(params)
  const bank = useFormBank(params)
  const payroll = useFormPayroll(params)
  const situation = useFormPersonalSituation(params)

  // All parts share one flat set of field names; if two used the same name, the later one here
  // would win.
  const { heldDefaults, takeChanges, renew } = useHeldDefaults(
    withNulls({
      ...information.defaultValues,
      ...identifier.defaultValues,
      ...address.defaultValues,
      ...tax.defaultValues,
      ...contact.defaultValues,
      ...bank.defaultValues,
      ...payroll.defaultValues,
      ...situation.defaultValues,
    }),
  )
  const save = useSavePersonalData({ employeeDetails, currentEmployee })
  // The form's values as they were when the tax ID last changed. If 999 is typed under Spain and
  // the country is then changed to one without a tax ID, this still holds Spain. It is a ref, so
  // updating it renders nothing.
  const whenTaxIdWasTyped = useRef<FormValues>({})

  // These returns stay below all the hooks, which have to run in the same order on every render.
  if (tax.loading) return <Loader />
  if (tax.hasFailed) return <LoadFailure onRetry={tax.retry} />
  return (
    <Form
      {...heldDefaults}
      sections={values => [
        information.formSection,
        identifier.formSection(values.country),
        address.formSection,
        tax.formSection,
        contact.formSection,
        bank.formSection(values),
        payroll.formSection,
        situation.formSection,
      ]}
      schema={personalSchema(heldDefaults.defaultValues)}
      onValuesChange={values => {
        if (values.taxId !== whenTaxIdWasTyped.current.taxId) whenTaxIdWasTyped.current = values
      }}
      setOnSubmit={canEditPersonal ? setOnSubmit : undefined}
      onSubmit={async accepted => {
        // Parsing drops names that the schema does not know and gives the values their types.
        const values = personalFields.parse(accepted)
        // Where the country keeps no tax ID, the number still belongs to the one under which it was typed.
        const taxedIn = validCountryIdentifier(values.country) ?? whenTaxIdWasTyped.current.country
        if (await save(values, takeChanges(values), taxedIn)) renew()
      }}
    />
  )
})
