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

interface CallToAction {
  title?: string
  icon?: GlyphName
  iconPosition?: 'left' | 'right'
}

/** What a screen tells its frame. */
export interface ScreenSettings {
  title?: string
  secondaryTitle?: string
  subtitle?: string
  progress?: { current: number; total: number }
  actions?: readonly ScreenAction[]
  /** Takes the place of going back when the header's back button is pressed. */
  onPressBackSideAction?: () => void

  filters?: readonly ScreenFilter[]
  activeFilters?: readonly string[]
  onActiveFiltersChange?: (values: string[]) => void
  multiFilterSelection?: boolean
  /** The active filter stands beside the title instead of in a row of chips. */
  showFiltersOnTop?: boolean

  searchEnabled?: boolean
  onSearchChange?: (search: string) => void

  /** The screen shows one month at a time. */
  selectableMonth?: boolean
  activeMonth?: DateTime
  onActiveMonthChange?: (month: DateTime) => void
  fromMonth?: DateTime
  toMonth?: DateTime
  /** Without `toMonth`, no month after the present one can be chosen. */
  isMaxYearCurrentMonth?: boolean

  /** The screen shows one day at a time: the header gets its calendar strip. */
  activeDay?: DateTime
  onActiveDayChange?: (day: DateTime) => void
  daysWithContent?: readonly DateTime[]
  dayDots?: readonly DayDots[]
  minDate?: DateTime
  todayButton?: { onPress: () => void; highlight?: boolean }

  ctaTitle?: CallToAction['title']
  ctaIcon?: CallToAction['icon']
  ctaIconPosition?: CallToAction['iconPosition']
  onPressCTA?: () => void
  ctaEnabled?: boolean
  showCTA?: boolean
  secondaryCtaTitle?: CallToAction['title']
  secondaryCtaIcon?: CallToAction['icon']
  secondaryCtaIconPosition?: CallToAction['iconPosition']
  secondaryOnPressCTA?: () => void
  secondaryCtaEnabled?: boolean
  secondaryShowCTA?: boolean

  /** The content goes to the edges of the screen. */
  removeSpacing?: boolean
  blankSlate?: Partial<Pick<BlankSlateProps, 'icon' | 'title' | 'description'>> & { isBlank: boolean }
}

/** What the frame's parts read: the screen's settings, and what follows from them. */
export interface ScreenContextValue extends ScreenSettings {
  activeMonth: DateTime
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
