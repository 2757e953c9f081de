/*
 * Heads a survey with its name and description, and with notes that depend on whether it is
 * anonymous. An anonymous one shows a general label in place of the employee's name, and leaves
 * out the avatar, the job title and the number of participants.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { joinNames } from '@/core/text'
import { useCurrentAccess, useCurrentEmployee } from '@/data/context'
import type { SurveyFormModel } from '@/data/stores/surveys'

import { FormHeader, Note, Notes, Person } from '../components/formHeader'

/** What the survey is about, and as whom one answers. */
export const SurveyHeader = observer(function SurveyHeader({ survey }: { survey: SurveyFormModel }) {
  const { t } = useTranslation()
  const employee = useCurrentEmployee()
  const access = useCurrentAccess()
  // Stands below the hooks, which have to run in the same order on each render. Without an
  // employee the whole header is left out, the survey's name included.
  if (!employee) return null

  // Both branches use it: as the name itself where answers are visible, and only for `initialsOf`
  // where they are anonymous.
  const name = joinNames(employee.preferredName, employee.lastName)
  return (
    <FormHeader name={survey.get('name')} description={survey.get('description')}>
      {survey.isAnonymous ? (
        <>
          <Notes>
            <Note icon="lock-locked">{t('screens.survey.anonymous_answers')}</Note>
          </Notes>
          <Person name={t('screens.survey.anonymous_user')} initialsOf={name} />
        </>
      ) : (
        <>
          <Notes>
            <Note icon="eye-visible">{t('screens.survey.visible_answers')}</Note>
            <Note icon="manager">
              {`${survey.get('question_groups_count') ?? 0} ${t('screens.survey.participants')}`}
            </Note>
          </Notes>
          <Person name={name} avatarUri={access?.avatar} jobTitle={employee.jobTitle} />
        </>
      )}
    </FormHeader>
  )
})
