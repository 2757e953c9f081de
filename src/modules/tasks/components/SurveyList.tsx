/*
 * Loads the surveys from workflows and lists them as rows to tick off, telling the parent how many
 * are answered. An open one leads to the survey screen with its id as `questionGroupId`; an
 * answered one leads nowhere. The list is fetched again when a survey is answered and when
 * somebody comes back.
 */
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'

import { EventTypes, useSubscribe } from '@/core/events'
import { useAsyncData, useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { ListCard } from '@/orlim/atoms/ListCard'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

import { fetchWorkflowSurveys } from '../records/fetchWorkflowSurveys'
import { ActionRow } from './ActionRow'

interface SurveyListProps {
  setActionsCompletedNumber: (count: number) => void
}

/** The surveys that workflows have sent to somebody. */
export function SurveyList({ setActionsCompletedNumber }: SurveyListProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { data: surveys, hasFailed, retry } = useAsyncData(fetchWorkflowSurveys, [])
  useSubscribe(EventTypes.SURVEY_ANSWERED, retry)
  useOnReturn(retry)

  const answered = surveys?.filter(survey => survey.answered).length ?? 0
  // Tells the parent after rendering, as its state mustn't be set during this one's render. The
  // setter is a dependency: a new function on each render would run the effect each time.
  useEffect(() => setActionsCompletedNumber(answered), [answered, setActionsCompletedNumber])

  // While the first load goes on, `hasFailed` is false and nothing is drawn. Surveys that are
  // there take precedence over a failure.
  if (!surveys) return hasFailed && <LoadFailure isPart onRetry={retry} />
  return (
    <ListCard
      items={surveys}
      renderItem={({ item: { id, survey_name, answered: isAnswered } }) => (
        <ActionRow
          label={t('screens.survey.pending', { name: survey_name })}
          isChecked={isAnswered}
          goTo={
            isAnswered ? undefined : () => navigation.navigate(ROUTES.surveyScreen, { questionGroupId: id })
          }
        />
      )}
      contentStyle={styles.joined}
    />
  )
}

/**
 * Flat lower corners, to meet the flat upper ones of the tasks' card below.
 */
const styles = StyleSheet.create({ joined: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 } })
