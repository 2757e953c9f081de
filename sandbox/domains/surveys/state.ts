/*
 * Fills two tables, the forms and each respondent's copy of them, when the state is set up. `send`
 * does the work for one form: it adds the form, then a group for each respondent, then an inbox
 * request for those who have yet to answer. The order matters, because a group carries the id of
 * its form and a request that of its group. Who receives a form is decided at the end, from the
 * people and their onboardings.
 */
import type {
  CompetencyAssessment,
  EnpsFormModel,
  QuestionAttributes,
  SurveyFormModel,
} from '@/data/stores/surveys'

import type { AppRecord } from '../../core/appRecord'
import { daysFromToday } from '../../core/dates'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import { ask } from '../inbox/state'
import { onboardings } from '../onboarding/state'
import { people } from '../people/state'
import { FORMS, FURTHER_FORMS, WELCOME } from './forms'

export interface Form extends AppRecord<SurveyFormModel> {
  kind: 'survey' | 'enps' | 'review'
  /** What asks for it: a workflow such as an onboarding, or somebody in the company. */
  source: 'workflow_survey' | null
  /** Of polls that are held again and again. */
  next_cycle: AppRecord<EnpsFormModel>['next_cycle'] | null
}

/** One person's copy of a form. */
export interface QuestionGroup {
  id: number
  surveys_form_id: number
  respondent_access_id: number
  target_access_id: number
  respondent_group_id: number | null
  questions: QuestionAttributes[]
  competencies_assessments?: CompetencyAssessment[]
  answers: Record<string, unknown> | null
  answered_at: string | null
}

/**
 * The ids follow the order of the names, from 1 for `self` to 5 for `manual`, so a new name
 * belongs at the end.
 */
export const RESPONDENT_GROUPS = ['self', 'manager', 'reportees', 'peers', 'manual'].map((name, index) => ({
  id: index + 1,
  name,
}))

const groupId = (name: string) => RESPONDENT_GROUPS.find(group => group.name === name)?.id ?? null

export const surveys = defineState(platform => {
  const forms = new Table<Form>(1701)
  const groups = new Table<QuestionGroup>(1801)
  const { personas, employees, welcomed, findByKey } = people(platform)
  const { bakery } = company(platform)

  /** `about` is somebody else, whom the respondents speak of as their peer. */
  const send = (
    seed: (typeof FORMS)[number],
    respondents: { access_id: number }[],
    about?: { access_id: number },
  ) => {
    // Takes off what belongs to the inbox or to the groups, so that only the form's own fields
    // remain in `form`.
    const { inboxText, icon, dueInDays, questions, competencies, source = null, ...form } = seed
    const { id, kind } = forms.add({
      ...form,
      source,
      question_groups_count: respondents.length,
      next_cycle: form.kind === 'enps' ? daysFromToday(platform, 14) : null,
    })
    for (const { access_id } of respondents) {
      // Compares the seed object itself, so a copy of `WELCOME` would leave everybody unanswered.
      const hasAnswered = seed === WELCOME && access_id === welcomed.access_id
      // Without `about`, people speak of themselves: the target is their own access and a review
      // counts as `self`. Competency ids join person and place: access 12 gets 120, 121 and so on,
      // with room for ten before they run into those of access 13.
      const group = groups.add({
        surveys_form_id: id,
        respondent_access_id: access_id,
        target_access_id: about?.access_id ?? access_id,
        respondent_group_id: kind === 'review' ? groupId(about ? 'peers' : 'self') : null,
        questions,
        competencies_assessments: competencies?.map((competency_id, index) => ({
          id: access_id * 10 + index,
          assessment_group_id: id,
          competency_id,
          competency_option_id: null,
          description: '',
        })),
        answers: hasAnswered ? { 401: 5 } : null,
        answered_at: hasAnswered ? platform.now().toISOString() : null,
      })
      // An answered copy has nothing pending, so it gets no inbox request.
      if (hasAnswered) continue
      ask(platform, access_id, {
        type: `pending_question_group_${kind}`,
        text: inboxText,
        icon,
        due_date: dueInDays === undefined ? null : daysFromToday(platform, dueInDays),
        resource_identifier: group.id,
      })
    }
  }

  const signIn = new Set(personas.map(({ email }) => email))
  // Colleagues without a persona can't sign in to answer, so they get no copy.
  const everybody = employees.filter(
    ({ company_id, email, has_regular_access }) =>
      company_id === bakery.id && signIn.has(email) && has_regular_access,
  )
  for (const form of FORMS) send(form, everybody)
  const respondent = findByKey('respondent')
  const manager = findByKey('manager')
  // Only reviews have a subject. If no manager is found, `about` stays undefined and the review
  // becomes one of oneself.
  for (const form of FURTHER_FORMS)
    if (respondent) send(form, [respondent], form.kind === 'review' ? manager : undefined)

  // `some` keeps a person with several onboardings from getting the form twice.
  const newcomers = employees.filter(({ id }) =>
    onboardings(platform).all.all.some(({ employee_id }) => employee_id === id),
  )
  send(WELCOME, newcomers)
  return { forms, groups }
})
