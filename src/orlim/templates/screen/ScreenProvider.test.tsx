/*
 * Tests the rules of `ScreenProvider` through the context that `useScreen` returns, without
 * drawing a `Screen`. Filters have to be offered and, by default, single before they are handed
 * on, and the month picker opens only with a month or day to choose.
 */
import { act, renderHook } from '@testing-library/react-native'

import { log } from '@/core/analytics'
import { navigationRef } from '@/core/navigation'
import { Providers } from '@/orlim/catalogue/Providers'

import { ScreenProvider } from './ScreenProvider'
import type { ScreenSettings } from './types'
import { useScreen } from './useScreen'

// Replaces `log` alone and leaves the rest of the module real.
jest.mock('@/core/analytics', () => ({ ...jest.requireActual('@/core/analytics'), log: jest.fn() }))

/**
 * Returns the live result, whose `current` has to be read again after each change.
 */
const show = async (settings: ScreenSettings) => {
  const { result } = await renderHook(useScreen, {
    wrapper: ({ children }) => (
      <Providers>
        <ScreenProvider {...settings}>{children}</ScreenProvider>
      </Providers>
    ),
  })
  return result
}

/**
 * The last one is offered but has no kind that is reported: it is handed on without a log entry.
 */
const filters = ['team___3', 'location___4', 'employees___active', 'else___5'].map(value => ({
  value,
  label: value,
  section: '',
}))

test.each([
  ['employees___active', { section: 'Calendar', filter_type: 'employee', employee_status: 'active' }],
  ['team___3', { section: 'Calendar', filter_type: 'team' }],
  ['location___4', { section: 'Calendar', filter_type: 'workplace' }],
  ['else___5', undefined],
])('the calendar reports the filter %s, and hands it on', async (value, properties) => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
  // No screen of that name is mounted, so the route is pretended.
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: '', name: 'CalendarScreen' })
  jest.mocked(log).mockClear()
  const onActiveFiltersChange = jest.fn()
  const screen = await show({ filters, onActiveFiltersChange })

  // Needs no `act`, since the provider keeps no state of its own for filters.
  screen.current.updateActiveFilters([value])
  expect(onActiveFiltersChange).toHaveBeenCalledWith([value])
  expect(jest.mocked(log).mock.calls).toEqual(properties ? [['Filter by', properties]] : [])
})

test('two filters at once, or one that is not offered, change nothing', async () => {
  const onActiveFiltersChange = jest.fn()
  const screen = await show({ filters, onActiveFiltersChange })
  // Both values are offered, so this one fails on the number; the next fails because `team___9`
  // isn't among the filters.
  screen.current.updateActiveFilters(['team___3', 'location___4'])
  screen.current.updateActiveFilters(['team___9'])
  expect(onActiveFiltersChange).not.toHaveBeenCalled()
})

test('the month picker opens only where there are months to pick', async () => {
  const plain = await show({})
  await act(() => plain.current.expandMonthPicker())
  expect(plain.current.monthPickerExpanded).toBe(false)

  const monthly = await show({ selectableMonth: true })
  await act(() => monthly.current.expandMonthPicker())
  expect(monthly.current.monthPickerExpanded).toBe(true)
})
