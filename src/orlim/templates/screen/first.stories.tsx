/*
 * Catalogue entries that show the frame of a tab's first screen under different settings. The args
 * go to `FirstLevelScreen`, which keeps `loading` for `Screen` and hands the rest to
 * `ScreenProvider`. Where a setting has to react to a choice, a small component holds it in state
 * and feeds it back through `draw`.
 */
import { DateTime } from 'luxon'
import { useState } from 'react'

import { capitalizeWords } from '@/core/text'
import { Providers } from '@/orlim/catalogue/Providers'
import type { Story, StoryDescription } from '@/orlim/catalogue/story'

import { Screen } from './Screen'
import { ScreenProvider } from './ScreenProvider'
import type { ScreenSettings } from './types'

interface ScreenStoryProps extends ScreenSettings {
  loading: boolean
}

const FirstLevelScreen = ({ loading, ...settings }: ScreenStoryProps) => (
  <Providers firstLevel>
    <ScreenProvider {...settings}>
      <Screen loading={loading} />
    </ScreenProvider>
  </Providers>
)

const description: StoryDescription<ScreenStoryProps> = {
  title: 'First level screens',
  component: FirstLevelScreen,
  argTypes: { title: { type: 'string', label: 'Title' }, loading: { type: 'boolean', label: 'Loading' } },
  args: { title: 'Documents', loading: false },
}
export default description

/**
 * The settings are spread last, so live state wins over an arg of the same name.
 */
const draw = (args: ScreenStoryProps, settings: ScreenSettings) => (
  <FirstLevelScreen {...args} {...settings} />
)

export const BasicScreen: Story<ScreenStoryProps> = { args: { loading: false } }

export const ScreenWithCTA: Story<ScreenStoryProps> = {
  args: {
    ctaTitle: 'Add document',
    ctaIcon: 'document',
    ctaEnabled: true,
    showCTA: true,
    // The button needs an action as well as a title to show, so even an empty one counts.
    onPressCTA: () => {},
  },
}

function MonthFilter(args: ScreenStoryProps) {
  const [activeMonth, setActiveMonth] = useState<DateTime>(() => DateTime.now())
  return draw(args, {
    selectableMonth: true,
    activeMonth,
    onActiveMonthChange: setActiveMonth,
    fromMonth: DateTime.local(2022, 6),
  })
}

export const ScreenWithMonthFilter: Story<ScreenStoryProps> = { render: args => <MonthFilter {...args} /> }

export const ScreenWithSearch: Story<ScreenStoryProps> = { args: { searchEnabled: true } }

/**
 * Gives 15 filters: section 2 with filter 3 becomes "Filter 3 (S2)" with the value
 * "section-2-filter-3", so no two values clash.
 */
const filters = [1, 2, 3].flatMap(section =>
  [1, 2, 3, 4, 5].map(filter => ({
    label: `Filter ${filter} (S${section})`,
    section: `Section ${section}`,
    value: `section-${section}-filter-${filter}`,
  })),
)

/**
 * `initial` is taken out here so that it doesn't reach the settings, and counts only on the first
 * render.
 */
function Filters({ initial, ...args }: ScreenStoryProps & { initial: string[] }) {
  const [activeFilters, setActiveFilters] = useState(initial)
  return draw(args, { filters, activeFilters, onActiveFiltersChange: setActiveFilters })
}

export const ScreenWithFilters: Story<ScreenStoryProps> = {
  args: { showFiltersOnTop: false },
  render: args => <Filters {...args} initial={[]} />,
}

export const ScreenWithSectionFilter: Story<ScreenStoryProps> = {
  args: { showFiltersOnTop: true },
  // The value has to match one built in `filters`.
  render: args => <Filters {...args} initial={['section-1-filter-1']} />,
}

export const ScreenWithSecondaryTitle: Story<ScreenStoryProps> = {
  args: { title: 'Clock in', secondaryTitle: capitalizeWords(DateTime.now().toFormat('LLLL dd')) },
}
