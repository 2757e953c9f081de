/*
 * Puts failures of many shapes before three verdicts at once: whether a change may have been done,
 * whether the record is gone, and whether the platform was out of reach. Each row builds one
 * failure, and the single test body asks all three about it. HTTP errors, words with a kept status
 * and GraphQL failures stand side by side, because a status such as 500 has to count the same in
 * either shape.
 */
import { HttpError, NETWORK_ERROR, NO_ANSWER } from './HttpError'
import { isGone, isPlatformAway, keepStatus, mayHaveArrived, Refusal } from './verdict'

const request = { method: 'POST', url: 'https://api.test/leaves', session: 0 }
const answered = (status: number) =>
  new HttpError('failed', request, {
    status,
    url: request.url,
    headers: new Headers(),
    data: '',
    setCookies: [],
    request,
  })
/**
 * Two steps name the change itself, so it was refused; four steps lie within its answer, so it may
 * have been done.
 */
const refusedAt = (...path: string[]) => Object.assign(new Error('No'), { errors: [{ message: 'No', path }] })

// The flags stand in the order arrived, gone, away: 500 gives only the first, 502 the first and
// the last.
test.each([
  ['no line', new HttpError(NETWORK_ERROR, request), true, false, true],
  ['no answer in time', new HttpError(NO_ANSWER, request), true, false, true],
  ['a gateway', answered(502), true, false, true],
  ['a platform that broke down', answered(500), true, false, false],
  ['the same in words', keepStatus({ base: ['Oops'] }, 500), true, false, false],
  ['a page in place of an answer', new Error('A page came'), true, false, false],
  ['a refusal', answered(422), false, false, false],
  ['a refusal in words', keepStatus('is taken', 422), false, false, false],
  ['a record that is gone', answered(404), false, true, false],
  ['the same in one word', keepStatus('gone', 404), false, true, false],
  ['a payload with refusals', new Refusal('Not you'), false, false, false],
  ['a GraphQL refusal', refusedAt('tasksMutations', 'resolveTask'), false, false, false],
  [
    'one from within the answer',
    refusedAt('tasksMutations', 'resolveTask', 'task', 'name'),
    true,
    false,
    false,
  ],
  ['a GraphQL gateway', Object.assign(new Error(), { statusCode: 503 }), true, false, true],
])('%s: may have arrived %s, is gone %s, platform away %s', (_, failure, arrived, gone, away) => {
  expect([mayHaveArrived(failure), isGone(failure), isPlatformAway(failure)]).toEqual([arrived, gone, away])
})
