import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { DateTime, type DateObjectUnits, Settings } from 'luxon'

import { updateTimeZone } from '@/core/dates'
import { landIn } from '@/core/dates/testing/landIn'
import { closeForLink } from '@/core/navigation'

import { FormSelector } from './form/FormSelector'
import { DatePicker, TimePicker } from './formKit/DateAndTimePickers'
import { FormSelectorType } from './formSelectorType'

/** What the phone's engine takes for local time: today's standard offset, whatever it was then, and the summer's hour. */
function layEngineOver(zone: string, standardOffset: number) {
  // The long English name tells whether a day had summer time: Lisbon in July is "Western European
  // Summer Time". getTimezoneOffset counts with the opposite sign, so that day gives -(0 + 60) =
  // -60.
  const names = new Intl.DateTimeFormat('en', { timeZone: zone, timeZoneName: 'long' })
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
    return -(standardOffset + (names.format(this).includes('Summer') ? 60 : 0))
  })
}

/** Android's dialog knows how clocks went on every day. Somebody changes in it what is given. */
function letSomebodyChoose(zone: string, change: DateObjectUnits) {
  // The caller gets this array before it is filled. Each opening adds one entry, so it must be
  // read after the press.
  const shown: string[] = []
  jest.mocked(DateTimePickerAndroid.open).mockImplementation(({ value, onValueChange }) => {
    const opened = DateTime.fromJSDate(value, { zone })
    shown.push(opened.toFormat('yyyy-MM-dd HH:mm'))
    // Fields that aren't given keep the value the dialog opened with: { hour: 9, minute: 0 } turns
    // 17:30 into 09:00 on the same day.
    const chosen = opened.set(change).startOf('minute')
    onValueChange?.(
      { nativeEvent: { timestamp: chosen.toMillis(), utcOffset: chosen.offset } },
      chosen.toJSDate(),
    )
  })
  return shown
}

// Both the spy on Date.prototype and luxon's default zone are global and would otherwise carry
// over into the next test.
afterEach(() => {
  jest.restoreAllMocks()
  Settings.defaultZone = 'system'
})

test('whoever has flown with the app open saves the time and the day that were chosen', async () => {
  landIn('Asia/Tokyo')
  updateTimeZone()
  const handleChange = jest.fn()
  await render(
    <>
      <TimePicker label="From" value="17:30" onChange={handleChange} />
      <DatePicker label="On" value="2026-05-20" onChange={handleChange} />
    </>,
  )
  // One change serves both dialogs. The time picker keeps only 09:00 of it, and the date picker
  // only the 21st.
  const shown = letSomebodyChoose('Asia/Tokyo', { day: 21, hour: 9, minute: 0 })
  await fireEvent.press(screen.getByText('From'))
  await fireEvent.press(screen.getByText('On'))
  await waitFor(() => expect(handleChange.mock.calls).toEqual([['09:00'], ['2026-05-21']]))
  expect(shown).toEqual([expect.stringContaining('17:30'), expect.stringContaining('2026-05-20')])
})

test('a followed link closes the dialog, and nothing is chosen', async () => {
  const { open, dismiss } = jest.mocked(DateTimePickerAndroid)
  open.mockImplementation(({ onDismiss }) => {
    dismiss.mockImplementation(async () => (onDismiss?.(), true))
    closeForLink()
  })
  const handleChange = jest.fn()
  await render(<TimePicker label="From" value="17:30" onChange={handleChange} />)
  await fireEvent.press(screen.getByText('From')) // which ends with the dialog
  expect(dismiss.mock.calls).toEqual([['time']])
  expect(handleChange).not.toHaveBeenCalled()
})

/**
 * Offsets are in minutes east of UTC, so 180 is three hours ahead.
 */
const zones: [zone: string, standardOffset: number][] = [
  ['America/Argentina/Buenos_Aires', -180],
  ['Europe/Istanbul', 180],
  ['Europe/Lisbon', 0],
]

describe.each(zones)('on a phone in %s, where the clock rules have changed since', (zone, standardOffset) => {
  beforeEach(() => layEngineOver(zone, standardOffset))

  test('the time that was chosen is the one that is saved', async () => {
    const shown = letSomebodyChoose(zone, { hour: 9, minute: 0 })
    const handleChange = jest.fn()
    await render(<TimePicker label="From" value="17:30" onChange={handleChange} />)
    await fireEvent.press(screen.getByText(/5:30|17:30/))
    await waitFor(() => expect(handleChange).toHaveBeenCalledWith('09:00'))
    expect(shown).toEqual([expect.stringContaining('17:30')])
  })

  test('a corrected date of birth is the day that was chosen, whenever that was', async () => {
    let saved: string | undefined
    await render(<DatePicker label="Born" value="1985-01-20" onChange={day => (saved = day)} />)
    // Steps of 299 days wander through the seasons, from 1 January to 27 October 1970 and onwards,
    // so days with and without summer time both occur. The value prop stays the same, which is why
    // each opening shows 1985-01-20 again.
    for (let day = DateTime.utc(1970, 1, 1); day.year < 2020; day = day.plus({ days: 299 })) {
      const shown = letSomebodyChoose(zone, { year: day.year, month: day.month, day: day.day })
      await fireEvent.press(screen.getByText('Born'))
      expect([shown[0]?.slice(0, 10), saved]).toEqual(['1985-01-20', day.toISODate()])
    }
  })

  test('a day that was only looked at in a form changes nothing, and a chosen one counts at once', async () => {
    const props = { type: FormSelectorType.DayPicker, label: 'Born', value: '1994-05-05' }
    const setValue = jest.fn()
    await render(<FormSelector {...props} setValue={setValue} />)
    // The 5th is the day already set, so choosing it must not call setValue. The 6th must, and
    // exactly once.
    for (const day of [5, 6]) {
      letSomebodyChoose(zone, { day })
      await fireEvent.press(screen.getByRole('button', { name: /^Born/ }))
    }
    expect(setValue.mock.calls).toEqual([['1994-05-06']]) // a save may be the very next press
  })
})
