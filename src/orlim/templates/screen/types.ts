import type { DateTime } from 'luxon'

import type { GlyphName } from '@/orlim/icons/IconFont'
import type { BlankSlateProps } from '@/orlim/molecules/BlankSlate'

/** Something that a screen's header offers. A single one shows as its icon, several as a menu of their labels. */
export interface ScreenAction {
  value: string
  label?: string
  icon?: GlyphName
  showBadge?: boolean
  onPress: () => void
}

export interface ScreenFilter {
  /** Category and filter joined by "___", as in "team___12". */
  value: string
  label: string
  /** The heading that it stands under in the list of all filters. */
  section: string
}

export interface DayDots {
  date: DateTime
  /** The colour of each dot. */
  dots: readonly string[]
}

/** What a screen tells its frame. Nothing is a must: what isn't told, isn't shown. */
export interface ScreenSettings {
  title?: string
  secondaryTitle?: string
  subtitle?: string
  progress?: { current: number; total: number }
  /** Only a screen above another one shows them; the first screen of a tab has the inbox there. */
  actions?: readonly ScreenAction[]
  /** Takes the place of going back when the header's back button is pressed. The device's own goes back. */
  onPressBackSideAction?: () => void

  filters?: readonly ScreenFilter[]
  /** The screen keeps them: it hears of a choice by `onActiveFiltersChange` and hands the new list back. */
  activeFilters?: readonly string[]
  onActiveFiltersChange?: (values: string[]) => void
  multiFilterSelection?: boolean
  /** The active filter stands beside the title instead of in a row of chips. */
  showFiltersOnTop?: boolean

  /** The first screen of a tab gets a search; its text lives in the frame. */
  searchEnabled?: boolean
  onSearchChange?: (search: string) => void

  /** The screen shows one month at a time. */
  selectableMonth?: boolean
  /** The present month unless told otherwise. */
  activeMonth?: DateTime
  onActiveMonthChange?: (month: DateTime) => void
  fromMonth?: DateTime
  toMonth?: DateTime
  /** Without `toMonth`, no month after the present one can be chosen, unless this is false. */
  isMaxYearCurrentMonth?: boolean

  /** The screen shows one day at a time: the header gets its calendar strip. */
  activeDay?: DateTime
  onActiveDayChange?: (day: DateTime) => void
  daysWithContent?: readonly DateTime[]
  dayDots?: readonly DayDots[]
  minDate?: DateTime
  todayButton?: { onPress: () => void; highlight?: boolean }

  /** The button at the bottom shows with both its title and its action, unless `showCTA` is false. */
  ctaTitle?: string
  ctaIcon?: GlyphName
  ctaIconPosition?: 'left' | 'right'
  onPressCTA?: () => void
  ctaEnabled?: boolean
  showCTA?: boolean
  /** A quieter button below it, by the same rules. */
  secondaryCtaTitle?: string
  secondaryCtaIcon?: GlyphName
  secondaryCtaIconPosition?: 'left' | 'right'
  secondaryOnPressCTA?: () => void
  secondaryCtaEnabled?: boolean
  secondaryShowCTA?: boolean

  /** The content goes to the edges of the screen. */
  removeSpacing?: boolean
  /** Takes the place of the content while `isBlank`, and takes over the button at the bottom. */
  blankSlate?: Partial<Pick<BlankSlateProps, 'icon' | 'title' | 'description'>> & { isBlank: boolean }
}

type Completed =
  | 'actions'
  | 'filters'
  | 'activeFilters'
  | 'activeMonth'
  | 'isMaxYearCurrentMonth'
  | 'ctaEnabled'
  | 'showCTA'
  | 'secondaryCtaEnabled'
  | 'secondaryShowCTA'

/** What the frame's parts read: the screen's settings, completed, and what follows from them. */
export interface ScreenContextValue
  extends Omit<ScreenSettings, Completed>, Required<Pick<ScreenSettings, Completed>> {
  activeMonthLabel?: string
  currentActiveYear: number
  minYear?: number
  maxYear?: number
  monthPickerExpanded: boolean
  expandMonthPicker: () => void
  collapseMonthPicker: () => void
  search?: string
  updateSearch: (search: string) => void
  updateActiveFilters: (values: string[]) => void
}
