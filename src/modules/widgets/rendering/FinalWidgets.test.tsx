/*
 * Draws whole lists through `WidgetRegistry` and `FinalWidgets` and checks which texts stand on
 * the screen, and in which order. `show` renders the widgets, `wait` moves a fake clock on, and
 * `shown` reads the result. A return to the app is played by `comeBack`, which calls the listeners
 * that the spied `appState.onChange` has collected. Delays are therefore exact, and each
 * expectation holds for one moment on that clock.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'

import { log } from '@/core/analytics'
import { lateComponent } from '@/core/hooks'
import { ErrorLogger } from '@/core/logging'
import { Providers } from '@/orlim/catalogue/Providers'
import { type AppStateName, appState } from '@/platform/appState'

import type { DataWidgetDescriptor, WidgetDescriptor, WidgetProps } from '../descriptors'
import { WidgetRegistry } from '../WidgetRegistry'
import { WidgetReloads } from '../WidgetReloads'
import { FinalWidgets } from './FinalWidgets'

jest.mock('@/core/analytics', () => ({ ...jest.requireActual('@/core/analytics'), log: jest.fn() }))

/**
 * No widget in these tests has a `query`, so the client only has to exist: its link answers
 * nothing.
 */
const client = new ApolloClient({ cache: new InMemoryCache(), link: ApolloLink.empty() })

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(appState, 'onChange').mockImplementation(listener => {
    listeners.add(listener)
    return () => listeners.delete(listener)
  })
  jest.mocked(log).mockClear()
  jest.spyOn(ErrorLogger, 'trackError').mockImplementation(() => {})
})

/**
 * The clock moves inside `act`, so that what the timers and promises set off is drawn before the
 * next expectation.
 */
const wait = (milliseconds: number) => act(async () => jest.advanceTimersByTimeAsync(milliseconds))
const after = <Result,>(milliseconds: number, result: Result) =>
  new Promise<Result>(resolve => setTimeout(() => resolve(result), milliseconds))

/**
 * `more` is spread last, so a test can replace any default, the body included.
 */
const widget = (name: string, more: Partial<DataWidgetDescriptor> = {}): DataWidgetDescriptor => ({
  name,
  weight: 'high',
  component: ({ identifier }) => <Text>{identifier}</Text>,
  ...more,
})
/** Takes its time, and is empty when it has found nothing. */
const counter = (name: string, delay: number, count = 1, more: Partial<DataWidgetDescriptor> = {}) =>
  widget(name, {
    fetchData: () => after(delay, count),
    afterFetch: (found: number) => ({ isEmpty: found === 0 }),
    ...more,
  })

/**
 * Unsubscribing deletes a listener again, so `comeBack` reaches only those that are still
 * subscribed.
 */
const listeners = new Set<(state: AppStateName) => void>()

/**
 * Each call has its own `WidgetReloads`, handed back so that a test can call `mend` or read
 * `isIncomplete`.
 */
async function show(widgets: WidgetDescriptor[], onAllWidgetsLoaded?: () => void) {
  const reloads = new WidgetReloads()
  await render(
    <ApolloProvider client={client}>
      <Providers>
        <WidgetRegistry modules={[{ name: 'bakery', widgets }]} reloads={reloads}>
          <FinalWidgets onAllWidgetsLoaded={onAllWidgetsLoaded} />
        </WidgetRegistry>
      </Providers>
    </ApolloProvider>,
  )
  return { reloads }
}

/** Somebody comes back to the app, which loads its widgets anew. */
const comeBack = () => act(async () => listeners.forEach(listener => listener('active')))
/**
 * The pattern skips texts without a character. A text may have several children, which are joined
 * into one string.
 */
const shown = () => screen.queryAllByText(/./).map(({ children }) => children.join(''))

test('the widgets of a list wait for each other, but not for those of another list, nor does the clock-in', async () => {
  const handleLoaded = jest.fn()
  await show(
    [
      counter('Fast', 100),
      counter('Slower', 500),
      { name: 'Row', direction: 'row', weight: 'low' },
      counter('InRow', 900, 1, { group: 'Row' }),
      widget('ClockIn', { weight: 'lowest' }),
    ],
    handleLoaded,
  )
  // At 200 ms 'Fast' has had its result for 100 ms, but 'Slower' needs 500, so neither is drawn.
  await wait(200)
  expect(shown()).toEqual(['ClockIn'])
  expect(handleLoaded).not.toHaveBeenCalled()
  // At 600 ms the outer list is complete. 'InRow' needs 900 ms, but it stands in the row's own
  // list, so it holds up neither its outer neighbours nor `handleLoaded`.
  await wait(400)
  expect(shown()).toEqual(['Fast', 'Slower', 'ClockIn'])
  expect(handleLoaded).toHaveBeenCalledTimes(1)
  await wait(400)
  expect(shown()).toEqual(['Fast', 'Slower', 'InRow', 'ClockIn'])
})

const fail = () => {
  throw new Error('Out of flour')
}

// Each fault replaces one function of the 'Broken' counter. 'Sound' can only appear if the broken
// widget no longer counts as loading, since the two wait for each other.
test.each<[string, Partial<DataWidgetDescriptor>]>([
  ['cannot load', { fetchData: async () => fail() }],
  ['cannot judge what it has loaded', { afterFetch: fail }],
  ['cannot tell whether it shows', { shouldShow: async () => fail() }],
])('a widget that %s leaves, and the others stand', async (_fault, fault) => {
  await show([counter('Broken', 100, 1, fault), counter('Sound', 100)])
  await wait(200)
  expect(shown()).toEqual(['Sound'])
})

test('what is missing is asked for again by itself, and nothing else is', async () => {
  // Both loads read this at the moment they run, so a flipped flag takes effect with the next
  // request.
  const isUp = { flour: false, salt: true }
  const load = jest.fn(async (what: keyof typeof isUp) => (isUp[what] ? 1 : fail()))
  const { reloads } = await show([
    counter('Flour', 0, 1, { fetchData: () => load('flour') }),
    counter('Salt', 0, 1, { fetchData: () => load('salt') }),
  ])
  await wait(10)
  expect([shown(), reloads.isIncomplete]).toEqual([['Salt'], true])

  // Forgets the two first requests, so that the calls checked below are those of `mend` alone: one
  // for flour, none for salt.
  load.mockClear()
  isUp.flour = true
  await act(() => reloads.mend())
  expect([shown(), reloads.isIncomplete]).toEqual([['Flour', 'Salt'], false])
  expect(load.mock.calls).toEqual([['flour']])

  // This time the reload of flour fails, but an earlier result is there. The widget keeps showing
  // it and doesn't count as incomplete.
  isUp.flour = false
  await comeBack()
  expect([shown(), reloads.isIncomplete]).toEqual([['Flour', 'Salt'], false]) // nothing is missing
})

test('a body that loads late leaves no hole until it is there', async () => {
  // The body arrives after 300 ms. The widget loads no data, so the skeleton seen before that
  // stands in for the body alone.
  const component = lateComponent(() => after(300, { default: () => <Text>Late</Text> }))
  await show([widget('Late', { component, optimisticHeight: 120 })])
  // One matcher serves both checks: the height must be in the drawn tree at first and be gone
  // after 400 ms.
  const skeleton = expect.stringContaining('"height":120')
  expect(JSON.stringify(screen.toJSON())).toEqual(skeleton)
  await wait(400)
  expect(shown()).toEqual(['Late'])
  expect(JSON.stringify(screen.toJSON())).not.toEqual(skeleton)
})

test('a widget that cannot be drawn leaves alone, and gets another chance when somebody comes back', async () => {
  // React reports errors caught by a boundary on the console, which would clutter the output of a
  // test that expects one.
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => {})
  let isBroken = true
  // Throws while drawing, not while loading, so it is the boundary in `DataWidget` that catches it
  // and passes it to `load.breakDown`.
  const Fragile = () => (isBroken ? fail() : <Text>Mended</Text>)
  await show([widget('Fragile', { component: () => <Fragile /> }), widget('Sound')])
  expect(shown()).toEqual(['Sound'])
  isBroken = false
  await comeBack()
  expect(shown()).toEqual(['Mended', 'Sound'])
  consoleError.mockRestore()
})

test('what a super widget has found stands among the others by its time, and leaves when it is gone', async () => {
  // `fetchData` reads this variable anew at each load, so assigning another array changes what the
  // next load finds.
  let shifts = [9, 7]
  const shift = (hour: number) =>
    widget('Shift', {
      data: hour,
      // The start hour is the sorting value: 7 comes before 9 although it was found second.
      // 'Leaves' has the same weight but no such value, and stands after both.
      afterFetch: (start: number) => ({ isEmpty: false, sortingValue: start }),
      component: ({ data }: WidgetProps) => <Text>{`Shift at ${data}`}</Text>,
    })
  await show([
    counter('Leaves', 0),
    {
      name: 'Shifts',
      fetchData: async () => shifts,
      afterFetch: (hours: number[]) => ({ widgets: hours.map(shift) }),
    },
  ])
  await wait(10)
  expect(shown()).toEqual(['Shift at 7', 'Shift at 9', 'Leaves'])

  // One shift replaces two: the widgets for 9 and 7 must go, not just be joined by the one for 8.
  shifts = [8]
  await comeBack()
  await wait(10)
  expect(shown()).toEqual(['Shift at 8', 'Leaves'])
})

test('a group without anything in it says so, until somebody comes back to something', async () => {
  let count = 0
  // Emptiness climbs two levels here: 'Leaves' finds 0, so the row is empty, and with 'Hidden' not
  // shown the day is empty too and draws its `emptyComponent`.
  await show([
    { name: 'Day', direction: 'column', title: () => 'Today', emptyComponent: () => <Text>Nothing</Text> },
    { name: 'Row', direction: 'row', group: 'Day' },
    counter('Leaves', 0, 0, { group: 'Row', fetchData: () => after(100, count) }),
    widget('Hidden', { group: 'Day', shouldShow: false }),
  ])
  await wait(200)
  expect(shown()).toEqual(['Today', 'Nothing'])
  count = 2
  // The new load takes 100 ms. After 10 ms the old state must still stand, and after 210 ms the
  // two found leaves replace 'Nothing'.
  await comeBack()
  await wait(10)
  expect(shown()).toEqual(['Today', 'Nothing'])
  await wait(200)
  expect(shown()).toEqual(['Today', 'Leaves'])
})

test('a press gets what the widget has loaded, and an action is logged even when it fails', async () => {
  const handlePress = jest.fn()
  await show([
    counter('Leaves', 0, 3, { onPress: handlePress }),
    widget('Tasks', {
      actions: { open: { name: 'Open tasks', track: true, execution: async () => fail() } },
      // Once `open` has rejected, an action that the widget doesn't have is tried. The log must
      // still hold a single action.
      component: ({ performAction }) => (
        <Text onPress={() => void performAction('open').catch(() => performAction('unknown'))}>Tasks</Text>
      ),
    }),
  ])
  await wait(10)
  await fireEvent.press(screen.getByRole('button'))
  await fireEvent.press(screen.getByText('Tasks'))
  await wait(10)
  // 3 is the raw result of `fetchData`, which `DataWidget` reads back from the store at the press,
  // and not the judgement made of it.
  expect(handlePress).toHaveBeenCalledWith(3)
  expect(jest.mocked(log).mock.calls).toEqual([
    ['Press widget', { module: 'bakery', widget_identifier: 'Leaves' }],
    [
      'Perform widget action',
      { module: 'bakery', widget_identifier: 'Tasks', action_name: 'Open tasks', extra_params: undefined },
    ],
  ])
})
