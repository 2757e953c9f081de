import { daysFromToday } from '../../core/dates'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import { ask } from '../inbox/state'
import { onboardings } from '../onboarding/state'
import { people } from '../people/state'

type Kind = 'survey' | 'enps' | 'review'

export interface Form {
  id: number
  kind: Kind
  /** What asks for it: a workflow such as an onboarding, or somebody in the company. */
  source: 'workflow_survey' | null
  name: string
  description: string
  anonymous: boolean
  question_groups_count: number
  next_cycle: string | null
}

interface Question {
  custom_field: {
    id: number
    label: string
    required: boolean
    field_type: string
    min_value?: number
    max_value?: number
    choice_options?: { label: string; value: string }[]
  }
  surveys_question_category_id: number | null
  surveys_question_category?: { name: string }
  question_type?: string
}

/** One person's copy of a form. */
export interface QuestionGroup {
  id: number
  surveys_form_id: number
  respondent_access_id: number
  target_access_id: number
  respondent_group_id: number | null
  questions: Question[]
  competencies_assessments?: {
    id: number
    assessment_group_id: number
    competency_id: number
    description: string
  }[]
  answers: Record<string, unknown> | null
  answered_at: string | null
}

const rating = (id: number, label: string, min_value: number, max_value: number): Question => ({
  custom_field: { id, label, required: true, field_type: 'rating', min_value, max_value },
  surveys_question_category_id: null,
})

const text = (id: number, label: string, more: Partial<Question> = {}): Question => ({
  custom_field: { id, label, required: false, field_type: 'text' },
  surveys_question_category_id: null,
  ...more,
})

const WORKPLACE = { surveys_question_category_id: 21, surveys_question_category: { name: 'Workplace' } }

const FORMS: (Omit<Form, 'id' | 'source' | 'question_groups_count' | 'next_cycle'> & {
  inboxText: string
  icon: string
  /** Without them it may be answered at any time. */
  dueInDays?: number
  questions: Question[]
})[] = [
  {
    kind: 'survey',
    name: 'How is the new oven?',
    description: 'Three short questions.',
    anonymous: false,
    inboxText: 'Answer the survey about the new oven',
    icon: 'comment-small',
    dueInDays: 5,
    questions: [
      rating(101, 'How happy are you with it?', 1, 5),
      {
        ...WORKPLACE,
        custom_field: {
          id: 102,
          label: 'Which programme do you use most?',
          required: true,
          field_type: 'single_choice',
          choice_options: [
            { label: 'Stone', value: 'stone' },
            { label: 'Steam', value: 'steam' },
          ],
        },
      },
      {
        ...WORKPLACE,
        custom_field: { id: 103, label: 'Trays in an hour?', required: false, field_type: 'cents' },
      },
      text(104, 'What would make it better?'),
    ],
  },
  {
    kind: 'enps',
    name: 'Would you recommend us?',
    description: 'From 0, not at all, to 10, to everybody.',
    anonymous: true,
    inboxText: 'Tell us how it is to work here',
    icon: 'thumbs-up',
    questions: [
      rating(201, 'How likely would you recommend Horno Aurora as a place to work?', 0, 10),
      text(202, 'Why?'),
    ],
  },
  {
    kind: 'review',
    name: 'Half-year review',
    description: 'Look back, and ahead.',
    anonymous: false,
    inboxText: 'Complete your review',
    icon: 'performance-m',
    dueInDays: 0,
    questions: [
      text(301, 'What went well?', {
        custom_field: { id: 301, label: 'What went well?', required: true, field_type: 'text' },
      }),
      { ...rating(302, 'Overall', 1, 5), question_type: 'score_rating' },
      text(303, 'Next steps', { question_type: 'score_comment' }),
    ],
  },
]

export const RESPONDENT_GROUPS = ['self', 'manager', 'reportees', 'peers', 'manual'].map((name, index) => ({
  id: index + 1,
  name,
}))

export const COMPETENCIES = [
  {
    id: 3301,
    parent_id: null,
    name: 'Hygiene',
    description: 'Keeps everything clean',
    position: 1,
    archived: false,
    used: true,
  },
  {
    id: 3302,
    parent_id: null,
    name: 'Care for customers',
    description: '',
    position: 2,
    archived: false,
    used: true,
  },
]

export const COMPETENCY_OPTIONS = COMPETENCIES.flatMap(({ id }) =>
  ['Starts', 'Practises', 'Teaches'].map((label, index) => ({
    id: id * 10 + index,
    label,
    description: `${label} it`,
    position: index + 1,
    value: index + 1,
    competency_id: id,
    archived: false,
  })),
)

export const surveys = defineState(platform => {
  const forms = new Table<Form>(1701)
  const groups = new Table<QuestionGroup>(1801)
  const { personas, employees, welcomed } = people(platform)
  const { bakery } = company(platform)
  const signIn = new Set(personas.map(({ email }) => email))
  const respondents = employees.filter(
    ({ company_id, email, has_regular_access }) =>
      company_id === bakery.id && signIn.has(email) && has_regular_access,
  )
  for (const { inboxText, icon, dueInDays, questions, ...form } of FORMS) {
    const { id, kind } = forms.add({
      ...form,
      source: null,
      question_groups_count: respondents.length,
      next_cycle: form.kind === 'enps' ? daysFromToday(platform, 14) : null,
    })
    for (const { access_id } of respondents) {
      const group = groups.add({
        surveys_form_id: id,
        respondent_access_id: access_id,
        target_access_id: access_id,
        respondent_group_id: kind === 'review' ? 1 : null,
        questions,
        competencies_assessments:
          kind === 'review'
            ? [{ id: access_id, assessment_group_id: 1, competency_id: 3301, description: '' }]
            : undefined,
        answers: null,
        answered_at: null,
      })
      const type = `pending_question_group_${kind}`
      ask(platform, access_id, {
        type,
        text: inboxText,
        icon,
        due_date: dueInDays === undefined ? null : daysFromToday(platform, dueInDays),
        resource_identifier: group.id,
      })
    }
  }

  // Everybody who joins is asked this, by the company's onboarding.
  const newcomers = employees.filter(({ id }) =>
    onboardings(platform).all.all.some(({ employee_id }) => employee_id === id),
  )
  const welcome = forms.add({
    kind: 'survey',
    source: 'workflow_survey',
    name: 'Your first days',
    description: 'Two short questions.',
    anonymous: false,
    question_groups_count: newcomers.length,
    next_cycle: null,
  })
  for (const { access_id } of newcomers) {
    const hasAnswered = access_id === welcomed.access_id
    groups.add({
      surveys_form_id: welcome.id,
      respondent_access_id: access_id,
      target_access_id: access_id,
      respondent_group_id: null,
      questions: [rating(401, 'How were they?', 1, 5), text(402, 'What did you miss?')],
      answers: hasAnswered ? { 401: 5 } : null,
      answered_at: hasAnswered ? platform.now().toISOString() : null,
    })
  }
  return { forms, groups }
})
