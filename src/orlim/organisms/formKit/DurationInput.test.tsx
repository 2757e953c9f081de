import { render, screen, userEvent } from '@testing-library/react-native'

import { DurationInput } from './DurationInput'

const HOURS = 'Duration, h'
const MINUTES = 'Duration, mins'

const field = (name: string) => screen.getByLabelText(name)

/** As on a phone: what stands in a field is selected when somebody goes there, and goes with the first key. */
async function type(name: string, keys: string) {
  const user = userEvent.setup()
  await user.clear(field(name))
  await user.type(field(name), keys)
}

const WRONG = 'This field must be a number'

test.each<[string, [string, string][], string, string, string]>([
  // typed, shown in both fields, heard in minutes
  ['whole hours beside the minutes that stand there', [[HOURS, '3']], '3', '15', '195'],
  ['hours with a fraction, which are all of it', [[HOURS, '1.5']], '1.5', '', '90'],
  ['the same with a comma', [[HOURS, '1,5']], '1,5', '', '90'],
  ['the same with two digits before it', [[HOURS, '12.25']], '12.25', '', '735'],
  ['an hour more than two digits can say', [[HOURS, '123']], '12', '15', '735'],
  ['no hours', [[HOURS, '']], '', '15', '15'],
  ['more minutes than an hour has', [[MINUTES, '90']], '2', '90', '210'],
  ['no minutes', [[MINUTES, '']], '2', '', '120'],
  [
    'minutes beside a fraction, which take none',
    [
      [HOURS, '1.5'],
      [MINUTES, '30'],
    ],
    '1.5',
    '',
    '90',
  ],
  [
    'whole hours after a fraction',
    [
      [HOURS, '1.5'],
      [HOURS, '2'],
      [MINUTES, '30'],
    ],
    '2',
    '30',
    '150',
  ],
  ['a clock time', [[HOURS, '1:30']], '1:30', '15', WRONG],
  ['two fractions', [[HOURS, '1.2.3']], '1.2.3', '', WRONG],
  ['words', [[MINUTES, 'some']], '2', 'some', WRONG],
  ['less than nothing', [[HOURS, '-1']], '-1', '15', WRONG],
])('typed key by key: %s', async (_case, typed, hours, minutes, heard) => {
  const onChangeText = jest.fn()
  await render(<DurationInput label="Duration" minutes={135} onChangeText={onChangeText} />)
  for (const [name, keys] of typed) await type(name, keys)
  expect([field(HOURS).props.value, field(MINUTES).props.value]).toEqual([hours, minutes])
  expect(onChangeText).toHaveBeenLastCalledWith(heard === WRONG ? '0' : heard)
  expect(screen.queryAllByText(WRONG)).toHaveLength(heard === WRONG ? 1 : 0)
})

test('hours without minutes beside them are the whole duration', async () => {
  const onChangeText = jest.fn()
  await render(<DurationInput hideMinute label="Duration" minutes={90} onChangeText={onChangeText} />)
  expect(field(HOURS).props.value).toBe('1.5')
  await type(HOURS, '2')
  expect(onChangeText).toHaveBeenLastCalledWith('120')
})
