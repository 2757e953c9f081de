/*
 * Checks what onCompleteClockAction makes of actions whose answer is lost or empty, and by which
 * clock it dates them. The platform is played by two stubs: rpc on the shared shiftStore for
 * sending, and fetchOpenShift for what runs afterwards. Expected shifts and unanswered actions are
 * remembered between calls, so within a test the order of presses matters.
 */
import { Settings } from 'luxon'

import { landIn } from '@/core/dates/testing/landIn'
import { fetchOpenShift, OpenShiftModel, shiftStore } from '@/data/stores/attendance'

import { Actions } from './clockActions'
import { onCompleteClockAction } from './sendClockAction'

jest.mock('@/data/stores/attendance', () => ({
  ...jest.requireActual<object>('@/data/stores/attendance'),
  fetchOpenShift: jest.fn(),
}))

// Zone and clock are global, and would shift the times of whichever test runs next.
afterEach(() => {
  Settings.defaultZone = 'system'
  jest.useRealTimers()
})

const work = new OpenShiftModel({ id: 8, workable: true })
const startBreak = (kind: number) => {
  // The position differs with each press, yet isn't among the CHOICES, so a second press for the
  // same kind still counts as the same request.
  const data = { time_settings_break_configuration_id: kind, latitude: Math.random() }
  return onCompleteClockAction(Actions.breakStart, { type: 'generic', available: true, data }, work)
}

test('a break that has begun unheard passes for no other kind, and is not begun again', async () => {
  const lost = new TypeError('The line is lost')
  const send = jest.spyOn(shiftStore(), 'rpc').mockRejectedValue(lost)
  jest.mocked(fetchOpenShift).mockRejectedValueOnce(lost)
  expect(await startBreak(1)).toMatchObject({ isDone: false, complaint: undefined })

  // Shift 9 is not the 8 from before and not workable, which findTrace takes for the begun break.
  // Kind 2 is told about it, while kind 1 gets it as its own answer, without another send.
  jest.mocked(fetchOpenShift).mockResolvedValue(new OpenShiftModel({ id: 9, workable: false }))
  const told = expect.stringContaining('without your latest changes') as string
  expect(await startBreak(2)).toMatchObject({ isDone: false, complaint: told })
  expect(await startBreak(1)).toMatchObject({ isDone: true })
  expect(send).toHaveBeenCalledTimes(1)
})

test('a lost clock-out has ended the work unless a break from the desk runs, but an older shift may', async () => {
  const begin = (id: number, day: number, clock_in: string, workable = true) =>
    new OpenShiftModel({ id, year: 2026, month: 5, day, clock_in, workable })
  const today = begin(42, 20, '09:00:00')
  jest.spyOn(shiftStore(), 'rpc').mockRejectedValue(new TypeError('The line is lost'))
  const clockOutWhile = async (running: OpenShiftModel) => {
    jest.mocked(fetchOpenShift).mockResolvedValue(running)
    return onCompleteClockAction(Actions.clockOut, { type: 'generic', available: true }, today)
  }
  // Break 43 began at 09:30, not before today's 09:00, so findTrace sees no ending; 41 is from two
  // days earlier and lets the clock-out pass as done.
  expect(await clockOutWhile(begin(43, 20, '09:30:00', false))).toMatchObject({ isDone: false })
  expect(await clockOutWhile(begin(41, 18, '10:00:00'))).toMatchObject({ isDone: true })
})

test('a break from a day that began elsewhere is of that day, also for whoever never heard the answer', async () => {
  const begin = (id: number, clock_in: string, workable: boolean) =>
    new OpenShiftModel({ id, year: 2026, month: 5, day: 20, clock_in, workable })
  const goTo = (zone: string, now: string) => {
    Settings.defaultZone = zone
    jest.useFakeTimers({ now: new Date(now) })
  }
  goTo('Europe/Madrid', '2026-05-20T09:00+02:00')
  const morning = begin(21, '09:00:00', true)
  goTo('America/New_York', '2026-05-20T11:00-04:00')
  const lost = new TypeError('The line is lost')
  const send = jest.spyOn(shiftStore(), 'rpc').mockRejectedValue(lost)
  jest.mocked(fetchOpenShift).mockRejectedValue(lost)
  const press = () => onCompleteClockAction(Actions.breakStart, { type: 'generic', available: true }, morning)
  await press()
  expect(send.mock.lastCall?.[1]).toMatchObject({ now: '2026-05-20T17:00:00.000+02:00' })
  goTo('America/New_York', '2026-05-20T11:20-04:00')
  await press() // the line is still lost

  goTo('America/New_York', '2026-05-20T11:30-04:00')
  const pause = begin(22, '17:00:00', false)
  // The break first sent at 17:00 Madrid time is still recognised after the second press at 17:20,
  // so at 17:30 it has run for 30 minutes. A start at 11:00 is read by New York's clock; by
  // Madrid's it would be 390 minutes old.
  expect([pause.duration, pause.zone.name]).toEqual([30, 'Europe/Madrid'])
  expect(begin(23, '11:00:00', true).duration).toBe(30) // at a terminal there
})

test.each([
  ['clock-in', Actions.clockIn, '07:00'],
  ['break', Actions.breakStart, '16:00'],
])(
  'what began at a terminal after a flight is no %s that never arrived before it',
  async (_, action, time) => {
    // An empty object is an answer but not a record: nothing is thrown, and isDone is false all
    // the same.
    jest.spyOn(shiftStore(), 'rpc').mockResolvedValue({})
    Settings.defaultZone = 'Europe/Madrid'
    jest.useFakeTimers({ now: new Date(`2026-05-20T${time}+02:00`) })
    const outcome = await onCompleteClockAction(action, { type: 'generic', available: true }, undefined)
    expect(outcome).toMatchObject({ isDone: false })
    Settings.defaultZone = 'America/New_York'
    jest.useFakeTimers({ now: new Date('2026-05-20T14:30-04:00') })
    const atTerminal = new OpenShiftModel({ id: 31, year: 2026, month: 5, day: 20, clock_in: '14:00:00' })
    // It is 20:30 in Madrid now, so 14:00 by that clock would give 390 minutes; 30 shows that New
    // York's was used.
    expect(atTerminal.duration).toBe(30)
  },
)

test('whoever has flown with the app open clocks in by the clock of the place, and home again by the one there', async () => {
  jest.useFakeTimers({ now: new Date('2026-05-20T22:44:00Z') })
  const send = jest.spyOn(shiftStore(), 'rpc').mockResolvedValue({ status: 'recorded' })
  const clockInFrom = async (zone: string) => {
    const flight = landIn(zone)
    await onCompleteClockAction(Actions.clockIn, { type: 'generic', available: true }, undefined)
    flight.mockRestore()
    return (send.mock.lastCall?.[1] as { now: string }).now
  }
  // At 22:44 UTC the 21st has already begun in both places, three and two hours ahead.
  expect(await clockInFrom('Europe/Istanbul')).toBe('2026-05-21T01:44:00.000+03:00')
  expect(await clockInFrom('Europe/Madrid')).toBe('2026-05-21T00:44:00.000+02:00')
})
