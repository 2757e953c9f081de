import { useTranslation } from '@/core/i18n'
import type { EnpsFormModel } from '@/data/stores/surveys'

import { FormHeader, Person } from '../components/formHeader'

/** What the poll is about. Nobody is named here: it is always anonymous. */
export function EnpsHeader({ enps }: { enps: EnpsFormModel }) {
  const { t } = useTranslation()
  return (
    <FormHeader name={enps.get('name')} description={enps.get('description')}>
      <Person name={t('screens.survey.anonymous_user')} />
    </FormHeader>
  )
}
