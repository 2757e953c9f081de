/*
 * Joins the signed-in person's record to the form that edits it: the surrounding screen gets the
 * loaded details and a function that renders the form with its props.
 */
import { useTranslation } from '@/core/i18n'

import { EmployeeFormScreen } from '../components/EmployeeFormScreen'
import { PersonalForm } from './PersonalForm'
import { usePersonalEmployeeDetails } from './usePersonalEmployeeDetails'

/** What somebody lives by: name, papers, address, bank account. */
export default function Personal() {
  const { t } = useTranslation()
  return (
    <EmployeeFormScreen
      title={t('screens.profile.tabs.personal.title')}
      details={usePersonalEmployeeDetails()}
      renderForm={form => <PersonalForm {...form} />}
    />
  )
}
