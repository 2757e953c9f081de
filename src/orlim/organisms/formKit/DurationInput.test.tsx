/*
 * Tests the duration field as a user meets it, typing into the hours and the minutes and checking
 * what both show and which total in minutes is reported. `open` renders it under a small parent
 * that stores each report as hours and passes them back as minutes, so typed text has to survive
 * that round trip. The parent's setter is handed out too, so that a test can change the record
 * from outside.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native'
import { type ComponentProps, useState } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'

import { DurationInput } from './DurationInput'

const HOURS = 'Duration, h'
const MINUTES = 'Duration, mins'

const field = (name: string) => screen.getByLabelText(name)

/** In points, of the nearest box around a field that has a fixed width. */
function widthOf(name: string) {
  // Climbs from the field to the first ancestor with a numeric width. `flatten` merges style
  // arrays, and gives undefined for a view without style, hence the `?? {}`.
  for (let view = field(name).parent; view; view = view.parent) {
    const { width } = StyleSheet.flatten<ViewStyle>(view.props.style) ?? {}
    if (typeof width === 'number') return width
  }
  throw new Error(`The field "${name}" takes its width from its text`)
}

/** As on a phone: what stands in a field is selected when somebody goes there, and goes with the first key. */
async function type(name: string, keys: string) {
  // `type` adds to the text that is there, so the field is cleared first. With empty `keys` the
  // clearing is all that happens.
  const user = userEvent.setup()
  await user.clear(field(name))
  await user.type(field(name), keys)
}

/** The record counts in hundredths of an hour. */
async function open(props: Partial<ComponentProps<typeof DurationInput>> = {}) {
  const onChangeText = jest.fn()
  // Does nothing until the first render puts `setHours` here; the function returned below looks it
  // up at each call.
  let receive = (_hours: number) => {}
  const Form = () => {
    const [hours, setHours] = useState(2.25)
    receive = setHours
    const change = (minutes: string) => {
      onChangeText(minutes)
      // Rounding loses a little: 140 minutes are stored as 2.33 hours and come back as 139.8. The
      // fields must therefore keep what was typed instead of working it out anew from `minutes`.
      setHours(Math.round(Number(minutes) / 0.6) / 100)
    }
    return <DurationInput {...props} label="Duration" minutes={hours * 60} onChangeText={change} />
  }
  await render(<Form />)
  return { onChangeText, receive: (hours: number) => act(() => receive(hours)) }
}

/**
 * Also marks the rows below whose input is refused: they expect a report of "0" and this message
 * once.
 */
const WRONG = 'This field must be a number'

// Every case starts from 2.25 hours, shown as 2 and 15. Whole hours keep those minutes, so 3 gives
// 3 × 60 + 15 = 195; a fraction empties the minutes, so 1.5 gives 90.
test.each<[string, [string, string][], string, string, string]>([
  // typed, shown in both fields, heard in minutes
  ['whole hours beside the minutes that stand there', [[HOURS, '3']], '3', '15', '195'],
  ['hours with a fraction, which are all of it', [[HOURS, '1.5']], '1.5', '', '90'],
  ['the same with a comma', [[HOURS, '1,5']], '1,5', '', '90'],
  ['the same with the mark of an Arabic keyboard', [[HOURS, '1٫٥']], '1٫٥', '', '90'],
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
  const { onChangeText } = await open()
  const widths = [HOURS, MINUTES].map(widthOf)
  for (const [name, keys] of typed) await type(name, keys)
  expect([HOURS, MINUTES].map(widthOf)).toEqual(widths) // or Android selects all of it anew
  expect([field(HOURS).props.value, field(MINUTES).props.value]).toEqual([hours, minutes])
  expect(onChangeText).toHaveBeenLastCalledWith(heard === WRONG ? '0' : heard)
  expect(screen.queryAllByText(WRONG)).toHaveLength(heard === WRONG ? 1 : 0)
})

test('hours and minutes that a phone hands over together, as one that lags does, both count', async () => {
  const { onChangeText } = await open()
  // Both handlers run within one `act`, before the new hours are rendered. The second must still
  // count the first: 12 × 60 + 30 = 750, where the old 2 hours would give 150.
  await act(async () => {
    field(HOURS).props.onChangeText('12')
    field(MINUTES).props.onChangeText('30')
  })
  expect(onChangeText).toHaveBeenLastCalledWith('750')
  expect([field(HOURS).props.value, field(MINUTES).props.value]).toEqual(['12', '30'])
})

test('hours without minutes beside them are the whole duration', async () => {
  // With no minutes field the hours show their fraction, and typing 2 reports 120, without the 15
  // minutes from before.
  const { onChangeText } = await open({ hideMinute: true })
  expect(field(HOURS).props.value).toBe('2.25')
  await type(HOURS, '2')
  expect(onChangeText).toHaveBeenLastCalledWith('120')
})

test('what was typed goes when the record has something else by now', async () => {
  const { receive } = await open()
  await type(MINUTES, '20')
  expect(field(MINUTES).props.value).toBe('20')
  // 3.5 hours is not what the typing had stored, so the typed 20 gives way to the record's 3 and
  // 30.
  await receive(3.5)
  expect([field(HOURS).props.value, field(MINUTES).props.value]).toEqual(['3', '30'])
})
