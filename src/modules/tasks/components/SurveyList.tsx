import { useCallback, useState } from 'react'
import { StyleSheet } from 'react-native'

import { EventTypes, useSubscribe } from '@/core/events'
import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { ListCard } from '@/orlim/atoms/ListCard'

import { fetchWorkflowSurveys, type WorkflowSurvey } from '../records/fetchWorkflowSurveys'
import { ActionRow } from './ActionRow'

interface SurveyListProps {
  setActionsCompletedNumber: (count: number) => void
}

/** The surveys that workflows have sent to somebody. */
export function SurveyList({ setActionsCompletedNumber }: SurveyListProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const [surveys, setSurveys] = useState<WorkflowSurvey[]>([])
  const [answersHeard, setAnswersHeard] = useState(0)
  useSubscribe(
    EventTypes.SURVEY_ANSWERED,
    useCallback(() => setAnswersHeard(count => count + 1), []),
  )

  useAsyncData(
    async isLatest => {
      const latest = await fetchWorkflowSurveys().catch(() => undefined)
      if (!latest || !isLatest()) return
      setSurveys(latest)
      setActionsCompletedNumber(latest.filter(({ answered }) => answered).length)
    },
    [answersHeard],
  )

  return (
    <ListCard
      items={surveys}
      renderItem={({ item: { id, survey_name, answered } }) => (
        <ActionRow
          label={t('screens.survey.pending', { name: survey_name })}
          isChecked={answered}
          goTo={
            answered ? undefined : () => navigation.navigate(ROUTES.surveyScreen, { questionGroupId: id })
          }
        />
      )}
      contentStyle={styles.joined}
    />
  )
}

const styles = StyleSheet.create({ joined: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 } })
