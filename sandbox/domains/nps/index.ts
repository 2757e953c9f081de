/*
 * Runs a poll: it lists the categories to choose from, takes an answer and returns the answers
 * that the caller has given. An answer is checked in full before anything changes; then the
 * caller's access record is marked as no longer due and the answer is stored under their access.
 */
import type { NPSSurveyCategoryModel, NPSSurveyResponseModel } from '@/modules/surveys/poll/stores'
import type { AppRecord } from '../../core/appRecord'
import { refuse } from '../../core/answer'
import type { Call, Domain } from '../../core/domain'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { textIn } from '../../core/texts'

/**
 * The position makes the id, from 1 for `clock_in` to 12 for `notifications`, so a new entry in
 * the middle would renumber those after it. Answers refer to the `name` instead.
 */
const CATEGORIES = [
  { name: 'clock_in', icon: 'clock-in', key: 'common.clockin' },
  { name: 'time_off', icon: 'time-off', key: 'common.time_off' },
  { name: 'shifts', icon: 'shifts', key: 'common.shifts' },
  { name: 'expenses', icon: 'mobile-expenses', key: 'common.expenses' },
  { name: 'documents', icon: 'mobile-documents', key: 'common.documents' },
  { name: 'calendar', icon: 'mobile-calendar', key: 'common.calendar' },
  { name: 'people', icon: 'mobile-employees', key: 'common.people' },
  { name: 'trainings', icon: 'academic-cap', key: 'common.trainings' },
  { name: 'performance', icon: 'performance', key: 'common.performance_reviews' },
  { name: 'social', icon: 'mobile-feed', key: 'common.social' },
  { name: 'cards', icon: 'mobile-cards', key: 'common.cards' },
  { name: 'notifications', icon: 'notifications', key: 'screens.settings.notifications.title' },
] as const

type Given = AppRecord<NPSSurveyResponseModel>

/**
 * Looser than the app's model: the score may be null, and source and survey are taken as any
 * string.
 */
interface Response extends Omit<Given, 'score' | 'source' | 'survey'> {
  access_id: number
  score: Given['score'] | null
  source: string
  survey: string
}

const responses = defineState(() => new Table<Response>(7601))

/**
 * A missing score is allowed, and so are 0 and 10 themselves; -1 and 11 are not.
 */
const isScore = (score: number | undefined) => score === undefined || (score >= 0 && score <= 10)

/** Whoever has answered is left in peace until the next round. */
function respond(call: Call) {
  const { access } = call.me
  const score = call.body.number('score')
  const selected_categories = call.body.texts('selected_categories') ?? []
  // One unknown name spoils the whole answer, while an empty list passes.
  const isKnown = selected_categories.every(name => CATEGORIES.some(category => category.name === name))
  if (!isScore(score) || !isKnown) refuse(422, 'There is no such answer')
  // Changes the shared access record in place, so it has to come after the check: a refused answer
  // leaves the poll due and the attempts uncounted.
  Object.assign(access, { nps_due: false, nps_attempt: access.nps_attempt + 1 })
  return responses(call).add({
    access_id: access.id,
    score: score ?? null,
    feedback: call.body.text('feedback') ?? '',
    survey: call.body.text('survey') ?? '',
    source: call.body.text('source') ?? '',
    selected_categories,
  })
}

/** The platform's own poll about the product. */
export const domain: Domain = {
  routes: {
    'GET /nps/survey_categories': call =>
      CATEGORIES.map(({ name, icon, key }, index) => ({
        id: index + 1,
        name,
        icon,
        i18n_label: textIn(call.me.access.locale, key),
      })) satisfies AppRecord<NPSSurveyCategoryModel>[],
    'GET /nps/survey_responses': call =>
      responses(call).all.filter(({ access_id }) => access_id === call.me.access.id),
    'POST /nps/survey_responses': respond,
  },
}
