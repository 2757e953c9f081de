/*
 * Renders the details of a shift and checks what can be read there. The table goes through the
 * situations of DetailsWithStatus, each naming only what differs from the usual props, and the
 * last test follows the mark that ShiftRowDetails gives an inconsistency. All entries derive from
 * one shift with the id 7.
 */
import { render, screen } from '@testing-library/react-native'

import { featureStore } from '@/data/rights'
import { ShiftModel } from '@/data/stores/attendance'

import { groupInconsistenciesByDate, type InconsistencyMap } from '../../records/inconsistencies'
import { DetailsWithStatus, ShiftRowDetails } from './rowDetails'

// The real hook needs a navigator around it, and the details are rendered here without one.
jest.mock('expo-router/react-navigation', () => ({ useIsFocused: () => true }))

const shift = new ShiftModel({
  id: 7,
  date: '2024-03-12',
  day: 12,
  clock_in: '09:00',
  clock_out: '13:00',
  workable: true,
})
const running = new ShiftModel({ ...shift.toJS(), clock_out: null })
/**
 * It counts for 11 March but its date is the 12th, which the row has to show as "(+1d)".
 */
const overnight = new ShiftModel({ ...shift.toJS(), reference_date: '2024-03-11' })

/**
 * Joins the parts of each text and turns any white space into a plain space, as a formatted time
 * may have a narrow one before "AM". Without output the list is empty, where getAllByText would
 * throw.
 */
const textsOf = () =>
  screen.root
    ? screen.getAllByText(/./).map(({ props }) => [props.children].flat().join('').replace(/\s/g, ' '))
    : []

/**
 * The id is that of the shifts above, so a running one counts as the open one until a case says 8.
 */
const usual = {
  inconsistencies: new Map(),
  openShiftId: 7,
  hasEditRequest: false,
  exceedsThreshold: false,
  missingClockOutEnabled: false,
}

test.each([
  ['it is over', shift, {}, ['9:00 AM - 1:00 PM']],
  ['it began after midnight', overnight, {}, ['9:00 AM - 1:00 PM', '(+1d)']],
  ['it runs', running, {}, ['9:00 AM -', 'Now']],
  ['another one runs', running, { openShiftId: 8 }, ['9:00 AM -', '--:--']],
  ['its end has to be told later', running, { missingClockOutEnabled: true }, ['9:00 AM -', '--:--']],
  [
    'it was forgotten',
    running,
    { missingClockOutEnabled: true, exceedsThreshold: true },
    ['9:00 AM -', '--:--', 'Unresolved'],
  ],
  ['a change waits for approval', shift, { hasEditRequest: true }, ['9:00 AM - 1:00 PM', 'Pending']],
])('a shift whose changes need approval: %s', async (_name, entry, situation, expected) => {
  await render(<DetailsWithStatus {...usual} {...situation} shift={entry} />)
  expect(textsOf()).toEqual(expected)
})

test('a shift is marked when all that is wrong with its day is wrong with it', async () => {
  featureStore().set([{ id: 'dev_time_tracking_inconsistencies', enabled: true }])
  const found: InconsistencyMap = new Map()
  // The result isn't used: the call fills the map that it is given.
  groupInconsistenciesByDate(1, found, '2024-03-12', 'insufficient_break_duration', 7)
  const { rerender } = await render(<ShiftRowDetails shift={shift} inconsistencies={found} />)
  expect(screen.getByLabelText('Insufficient break duration')).toBeOnTheScreen()

  // Shift 8 now has a fault on the same day, so the day's faults are no longer shift 7's alone and
  // its mark has to go. The copy gives the second render a map of its own.
  const withAnother = groupInconsistenciesByDate(2, new Map(found), '2024-03-12', 'missing_clock_out', 8)
  await rerender(<ShiftRowDetails shift={shift} inconsistencies={withAnother} />)
  expect(screen.queryByLabelText('Insufficient break duration')).toBeNull()
})
