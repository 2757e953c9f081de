/*
 * Answers a survey and a poll on a sandbox of the platform: the inbox names the question group,
 * the group is fetched, its answers are checked for completeness and then sent. One employee is
 * signed in for all tests, and the sandbox is shared, so what one test sends is still there for
 * the next.
 */
import { fetchQuery } from '@/data/graphql'
import { ListInboxRequestsDocument } from '@/data/graphql/generated/operations/ListInboxRequests'
import { createSandbox, type Sandbox } from '~/sandbox'

import { signInAs } from '../testing/signIn'

import {
  areAnswersComplete,
  competencyOptionsStore,
  competencyStore,
  enpsStore,
  groupStore,
  QuestionGroupModel,
  surveyStore,
} from '.'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  await signInAs(sandbox.url, 'employee')
})
afterAll(() => sandbox.close())

/** The questions that somebody's inbox asks them to answer. */
async function fetchQuestions(kind: string): Promise<QuestionGroupModel> {
  const { notifications } = await fetchQuery(ListInboxRequestsDocument)
  const request = notifications?.requests.find(({ type }) => type === `pending_question_group_${kind}`)
  // The inbox gives the group's id as the request's resource. With no request of that kind the id
  // would be NaN.
  const group = new QuestionGroupModel({ id: Number(request?.resourceIdentifier) })
  await group.fetch()
  return group
}

test('a survey is answered once; the platform refuses a second time and keeps what was said', async () => {
  const group = await fetchQuestions('survey')
  // The group finds its survey in the survey store, so the survey has to be fetched before it is
  // read.
  await surveyStore().fetch({ data: { id: group.get('surveys_form_id') } })
  expect(group.survey?.isAnonymous).toBe(false)

  const answers = { 101: 4, 102: 'steam' }
  // Question 102 is required as well, so an answer to 101 alone doesn't do.
  expect(areAnswersComplete(group.questions, { 101: 4 })).toBe(false)
  expect(areAnswersComplete(group.questions, answers)).toBe(true)
  const send = () =>
    group.rpc('create_values', { surveys_question_group_id: group.id, answers, is_draft: false })
  await send()
  // Taken after the first sending, so that the refused second one can be shown to change nothing
  // in the record.
  const held = group.toJS()
  await expect(send()).rejects.toEqual({ base: ['You have already answered'] })
  expect(group.toJS()).toEqual(held)
})

test('the lowest mark is an answer to the platform, too', async () => {
  const group = await fetchQuestions('enps')
  await enpsStore().fetch({ data: { id: group.get('surveys_form_id') } })
  expect(enpsStore().at(0)?.get('next_cycle')).toBeDefined()
  expect(areAnswersComplete(group.questions, { 201: 0 })).toBe(true)
  await group.rpc('create_values', {
    surveys_question_group_id: group.id,
    answers: { 201: 0 },
    is_draft: false,
  })
})

test('competencies come with their scale, and respondents with their part', async () => {
  // The options are fetched along with the competencies because a competency reads its scale from
  // their store.
  await Promise.all([groupStore().fetch(), competencyOptionsStore().fetch(), competencyStore().fetch()])
  expect(
    competencyStore()
      .at(0)
      ?.options.map(({ label }) => label),
  ).toEqual(['Starts', 'Practises', 'Teaches'])
  // Only the group's id is needed here; the record itself is never fetched.
  expect(new QuestionGroupModel({ respondent_group_id: 1 }).respondentGroup?.get('name')).toBe('self')
})
