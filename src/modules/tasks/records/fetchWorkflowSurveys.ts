import { requireSuccess } from '@/data/http'
import { apiClient } from '@/data/rest'

interface Survey {
  id: number
  name: string
}

interface QuestionGroup {
  id: number
  /** The survey that it belongs to. */
  surveys_form_id: number
  answered_at?: string | null
}

export interface WorkflowSurvey {
  /** That of its question group. */
  id: number
  survey_id: number
  survey_name: string
  answered: boolean
}

/** What workflows, such as an onboarding, have asked somebody. */
export async function fetchWorkflowSurveys(): Promise<WorkflowSurvey[]> {
  const [surveys, groups] = await Promise.all([
    apiClient().get<Survey[]>('/surveys/v2/surveys', { source: 'workflow_survey' }).then(requireSuccess),
    apiClient().get<QuestionGroup[]>('/surveys/question_groups').then(requireSuccess),
  ])
  return groups.flatMap(({ id, surveys_form_id, answered_at }) => {
    const survey = surveys.find(form => form.id === surveys_form_id)
    return survey
      ? [{ id, survey_id: survey.id, survey_name: survey.name, answered: Boolean(answered_at) }]
      : []
  })
}
