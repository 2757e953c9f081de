/*
 * Tests the header through a whole `Screen`, finding things by the names a screen reader would
 * tell. `People` stands in for a real screen: it holds the active filters and passes them back to
 * the provider, so that a press changes what is drawn next. The steps within a test build on each
 * other, so their order matters.
 */
import { fireEvent, render, screen, within } from '@testing-library/react-native'
import { DateTime } from 'luxon'
import { useState } from 'react'

import { Providers } from '@/orlim/catalogue/Providers'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import type { ScreenSettings } from '@/orlim/templates/screen/types'

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
/**
 * Seven, which is more than the five chips the row is expected to show, so that F and G can be
 * reached only through the list.
 */
const filters = ['A', 'B', 'C', 'D', 'E', 'F', 'G'].map(label => ({
  label,
  value: `team___${label}`,
  section: 'Teams',
}))

/**
 * `activeFilters` comes after the spread, so the state wins and the setting only gives its first
 * value.
 */
function People(settings: ScreenSettings) {
  const [activeFilters, setActiveFilters] = useState(settings.activeFilters)
  return (
    <Providers firstLevel>
      <ScreenProvider
        title="People"
        filters={filters}
        onActiveFiltersChange={setActiveFilters}
        {...settings}
        activeFilters={activeFilters}
      >
        <Screen />
      </ScreenProvider>
    </Providers>
  )
}

/**
 * One string shows both which chips there are and their order. "Filter" is the label of the chip
 * with only an icon.
 */
const chips = () =>
  within(screen.getByTestId('quick-filters'))
    .getAllByRole('button')
    .map(chip => String(chip.props.accessibilityLabel))
    .join('')

test('a filter from the list of all moves to the front at once, one from a chip stays in its place', async () => {
  await render(<People />)
  expect(chips()).toBe('FilterABCDE')
  await press('C')
  expect(chips()).toBe('FilterABCDE')
  expect(screen.getByRole('button', { name: 'C', selected: true })).toBeOnTheScreen()
  await press('C')
  expect(screen.queryByRole('button', { selected: true })).toBeNull()

  await press('Filter')
  await fireEvent.press(await screen.findByText('G'))
  expect(await screen.findByRole('button', { name: 'G', selected: true })).toBeOnTheScreen()
  // G leads and C, pressed earlier though no longer active, comes next. There are still five
  // chips, so E has dropped out.
  expect(chips()).toBe('FilterGCABD')
})

test('the active filter stands beside the title where the screen wants it there', async () => {
  // With the label beside the title, the header leaves the chips out, and pressing the label opens
  // the list, where "Teams" heads the section.
  await render(<People showFiltersOnTop activeFilters={['team___B']} />)
  expect(screen.queryByTestId('quick-filters')).toBeNull()
  await press('B')
  expect(await screen.findByText('Teams')).toBeOnTheScreen()
})

test('the month picker offers the months up to now, and tells the chosen one', async () => {
  // Fixes today in March 2026. The two functions left real let awaited work finish while the clock
  // stands still.
  jest.useFakeTimers({ now: new Date('2026-03-18T10:00:00Z'), doNotFake: ['queueMicrotask', 'setImmediate'] })
  const onActiveMonthChange = jest.fn()
  await render(
    <People
      selectableMonth
      activeMonth={DateTime.local(2026, 3)}
      toMonth={DateTime.local(2026, 3)}
      onActiveMonthChange={onActiveMonthChange}
    />,
  )
  await press('March')
  // April 2026 lies after `toMonth`, so it is missing until the year changes to 2025.
  expect(screen.queryByText('April')).toBeNull()
  await press('2025')
  await fireEvent.press(screen.getByText('April'))
  expect(onActiveMonthChange.mock.calls[0][0].toISODate()).toBe('2025-04-01')
})
