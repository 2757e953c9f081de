/*
 * Checks how a failure is split between the fields and the toast, for a leave that is asked for in
 * days. Half-day and hour fields aren't on screen then, so complaints about them have to turn up
 * in the message.
 */
import { TYPES } from '@/data/stores/timeoff'

import { describeFailure } from './describeFailure'

const late = ['This is before the start']

test.each([
  ['fields', { finish_on: late }, { errors: { finish_on: late } }],
  ['the whole', { messages: ['Only 2 days', 'are left'] }, { message: 'Only 2 days are left' }],
  // Nobody would see these below a field: there is none in this unit, or none at all.
  [
    'another unit',
    { half_day: ['Choose one'] },
    { errors: { half_day: ['Choose one'] }, message: 'Choose one' },
  ],
  ['no field', { employee_id: ['is on a trial'] }, { message: 'is on a trial' }],
  ['a field and more', { start_on: late, finish_time: ['Too late'] }, { message: 'Too late' }],
  ['nothing', {}, { message: undefined }],
  ['the line', new Error('Network Error'), { message: undefined }],
])('a refusal about %s is told where somebody sees it', (_case, failure, told) => {
  // toMatchObject compares just the keys that a row names: the first row says nothing about the
  // message, while the last two demand that it be undefined.
  expect(describeFailure(failure, TYPES.days)).toMatchObject(told)
})
