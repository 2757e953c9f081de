/*
 * Checks that an amount of hours typed away and back leaves a stored request as it was, while a
 * new one takes the rounded text.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { OvertimeRequestModel } from '@/data/stores/attendance'

import { RequestDate } from './requestFields'

test.each([
  ['approved overtime has not changed', { id: 7, hours_amount: 5 / 3 }, 5 / 3],
  ['a new request is asked for as it was typed', { hours_amount: 5 / 3 }, '1.67'],
])('%s when the same hours are typed again', async (_case, known, expected) => {
  const request = new OvertimeRequestModel(known)
  await render(<RequestDate overtimeRequest={request} />)
  const hours = screen.getByLabelText('Amount of hours, h')
  // 5 / 3 hours are 100 minutes, so this makes 1:40 into 2:40, and the next line turns it back.
  await fireEvent.changeText(hours, '2')
  await fireEvent.changeText(hours, '1')
  expect(request.get('hours_amount')).toBe(expected)
  expect(request.hasChanges()).toBe(expected !== known.hours_amount)
})
