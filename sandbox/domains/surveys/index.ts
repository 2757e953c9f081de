/*
 * Serves the forms, the sets of questions put to the caller, and the competencies that reviews
 * assess. Reading and answering a single set both start at findGroup, which finds only what is
 * addressed to the caller. answer checks everything first, then writes into the stored set, clears
 * the inbox and replies through present, so that the reply and later reads show the same. Surveys
 * and reviews share these handlers.
 */
import type {
  CompetencyModel,
  CompetencyOptionModel,
  GroupModel,
  QuestionGroupModel,
} from '@/data/stores/surveys'
import type { AppRecord } from '../../core/appRecord'
import { found, refuseFields } from '../../core/answer'
import { connection } from '../../core/connection'
import type { Call, Domain, Handler } from '../../core/domain'
import { Fields, isRecord } from '../../core/fields'
import { translate } from '../../core/texts'
import { inbox } from '../inbox/state'
import { presentAccess } from '../people/present'
import { people } from '../people/state'
import { COMPETENCIES, COMPETENCY_OPTIONS } from './competencies'
import { RESPONDENT_GROUPS, surveys, type Form, type QuestionGroup } from './state'

/**
 * Somebody else's set is treated just like one that doesn't exist.
 */
const findGroup = (call: Call) =>
  found(
    surveys(call).groups.find(
      ({ id, respondent_access_id }) =>
        id === call.params.number('id') && respondent_access_id === call.me.access.id,
    ),
    'set of questions',
  )

/** With what has been answered: it can be read back. */
function present(call: Call, { respondent_access_id, target_access_id, ...group }: QuestionGroup) {
  // The job title is kept with the employee and not with the access; it stays undefined where no
  // employee belongs to the access.
  const person = (id: number) => {
    const access = found(people(call).accesses.get(id), 'person')
    const employee = people(call).employees.find(({ access_id }) => access_id === id)
    return { ...presentAccess(call, access), job_title: employee?.job_title }
  }
  // The questions have to come after the spread, so that the translated ones replace the stored
  // ones. The two access ids were taken out of the group above and return as whole persons.
  return {
    ...group,
    questions: translate(call, group.questions),
    respondent: person(respondent_access_id),
    target: person(target_access_id),
  } satisfies Omit<AppRecord<QuestionGroupModel>, 'competencies_assessments'>
}

/**
 * 0 and false are answers: a plain test for truth would reject the lowest mark on a scale from 0
 * to 10.
 */
const isMissing = (answer: unknown) => answer === undefined || answer === null || answer === ''

/**
 * Competency 3303 has no options, so nothing could be chosen for it, and answer must not insist.
 */
const hasScale = (competency: number) =>
  COMPETENCY_OPTIONS.some(({ competency_id }) => competency_id === competency)

/** The platform's own assessments, each with the place that was chosen on the scale of its competency. */
function readAssessments(call: Call, { competencies_assessments: asked }: QuestionGroup) {
  const sent = (call.body.list('competencies_assessments') ?? []).filter(isRecord)
  // Goes through what was asked and not what was sent: unknown ids are ignored, and an assessment
  // left out stays in the list with null. A set without assessments gives undefined.
  return asked?.map(assessment => {
    const place = new Fields(sent.find(({ id }) => id === assessment.id)).text('competency_option_id')
    return { ...assessment, competency_option_id: place ?? null }
  })
}

/** Answers go in once; the request leaves the inbox with them. */
function answer(call: Call) {
  const group = findGroup(call)
  const answers = call.body.inner('answers').values
  const competencies_assessments = readAssessments(call, group)
  // Even an empty object of answers is truthy, so a form without required questions can't be sent
  // twice either.
  if (group.answers) return refuseFields({ base: ['You have already answered'] })
  // Collects every gap, so that one reply names them all: first the required questions, then the
  // competencies that have a scale but no place chosen.
  const open = [
    ...group.questions
      .filter(({ custom_field }) => custom_field.required && isMissing(answers[custom_field.id]))
      .map(({ custom_field }) => custom_field.label),
    ...(competencies_assessments ?? [])
      .filter(({ competency_id, competency_option_id }) => hasScale(competency_id) && !competency_option_id)
      .map(({ competency_id }) => `Competency ${competency_id}`),
  ]
  if (open.length > 0) return refuseFields({ base: open.map(label => `${label} has no answer`) })
  const answered_at = call.platform.now().toISOString()
  // Nothing has been changed up to here, so a refusal leaves the set open for another try.
  Object.assign(group, { answers, competencies_assessments, answered_at })
  for (const request of inbox(call).requests.all) {
    // Both conditions are needed: the id alone could belong to a request about something else, and
    // the type alone would clear other sets too.
    const isAnswered =
      request.type.startsWith('pending_question_group') && request.resource_identifier === group.id
    if (isAnswered) inbox(call).requests.remove(request.id)
  }
  return present(call, group)
}

/** With an id the one form, without it all of the kind. */
const formsOf =
  (kind: Form['kind']): Handler =>
  call => {
    const forms = translate(
      call,
      surveys(call).forms.filter(form => form.kind === kind),
    )
    const id = call.query.number('id')
    // Only forms of this kind are searched, so the id of a survey isn't found among the reviews.
    return id === undefined
      ? forms
      : found(
          forms.find(form => form.id === id),
          'form',
        )
  }

/**
 * Without a source in its query, /surveys/v2/surveys lists only surveys whose source is null. The
 * comparison is strict, so a form stored with undefined would not show.
 */
export const domain: Domain = {
  seedAtStart: [surveys],

  routes: {
    'GET /surveys/mobile/v1/questions/:id': call => present(call, findGroup(call)),
    'POST /surveys/mobile/v1/questions/:id/create_values': answer,
    'GET /performance_reviews/mobile/v1/questions/:id': call => present(call, findGroup(call)),
    'POST /performance_reviews/mobile/v1/questions/:id/create_values': answer,

    'GET /surveys/mobile/v1/surveys': formsOf('survey'),
    'GET /enps/mobile/v1/enps/forms': formsOf('enps'),
    'GET /performance_reviews/mobile/v1/performance_reviews': formsOf('review'),

    'GET /surveys/v2/surveys': call =>
      translate(
        call,
        surveys(call).forms.filter(
          ({ kind, source }) => kind === 'survey' && source === (call.query.text('source') ?? null),
        ),
      ),
    'GET /surveys/question_groups': call =>
      surveys(call)
        .groups.filter(({ respondent_access_id }) => respondent_access_id === call.me.access.id)
        .map(group => present(call, group)),
    'GET /surveys/groups': () => RESPONDENT_GROUPS satisfies AppRecord<GroupModel>[],
    'GET /competencies/competencies': () => COMPETENCIES satisfies AppRecord<CompetencyModel>[],
    'GET /competencies/competency_options': () =>
      COMPETENCY_OPTIONS satisfies AppRecord<CompetencyOptionModel>[],
  },

  resolvers: {
    competencies: {
      // No ids means all competencies; an empty list means none.
      competenciesConnection: (_source, { ids }: { ids?: number[] | null }) =>
        connection(COMPETENCIES.filter(({ id }) => !ids || ids.includes(id))),
    },
  },
}
