/*
 * Holds what the day screen knows about the parts of a day: their names for analytics, which of
 * them are filled, and where a press on each leads. The lists of parts set the order of the names,
 * and the handlers use the same names, so views and presses can be matched. Handlers are made for
 * one day and have to be made again when another is chosen.
 */
import { router } from 'expo-router'
import { DateTime } from 'luxon'

import { navigationRef, ROUTES, safeTabNavigation } from '@/core/navigation'
import { CalendarValueObjectsEventTypeEnum } from '@/data/graphql/generated/enums/CalendarValueObjectsEventTypeEnum'
import type { DayCalendarQuery } from '@/data/graphql/generated/operations/DayCalendar'
import { logEvent } from '@/orlim/organisms/calendarStrip/calendarEvents'

import type { CalendarCardEntry } from '../records/useCalendarCards'

const { BIRTHDAY, FIRSTDAY, POST, SHIFTMANAGEMENT, TRAININGSESSION, WORKIVERSARY } =
  CalendarValueObjectsEventTypeEnum

/** What analytics call the parts of a day, and the order in which they list them. */
const summaries = [
  ['birthdays', 'Birthdays'],
  ['workiversaries', 'Workiversaries'],
  ['newJoiners', 'NewJoiners'],
  ['dueTasks', 'DueTasks'],
  ['leaves', 'Leaves'],
] as const
const events = [
  [POST, 'CompanyEvent'],
  [SHIFTMANAGEMENT, 'Shift'],
  [TRAININGSESSION, 'TrainingSession'],
] as const
/**
 * Derived from both lists, so a misspelt section name in a handler does not compile.
 */
type Section = (typeof summaries | typeof events)[number][1]

/**
 * With 2 leaves and nothing else counted this gives only "Leaves". Without a calendar it gives an
 * empty list.
 */
export const getSummarySections = (calendar: DayCalendarQuery['calendar'] | undefined): Section[] =>
  summaries.filter(([field]) => calendar && calendar[field].totalCount > 0).map(([, section]) => section)

/**
 * Each kind is named once, in the order above: two shifts and a post give "CompanyEvent", "Shift".
 */
export const getEventSections = (cards: readonly CalendarCardEntry[]): Section[] =>
  events.filter(([type]) => cards.some(card => card.type === type)).map(([, section]) => section)

/** How far a day is from today, in days of the calendar, and which weekday it is. */
export const locateDay = (day: DateTime) => ({
  relative_day: day.startOf('day').diff(DateTime.now().startOf('day'), 'days').days,
  day_of_week: day.weekday,
})

/** Where the cards of a day lead. */
export function createPressHandlers(day: DateTime) {
  // Luxon returns null for an invalid date, and the route parameter has to be a string.
  const date = day.toISO() ?? ''
  // The distance from today is worked out at the press, not when the handlers are made, so it
  // stays right after midnight.
  const enter = (section: Section) =>
    logEvent('clickOnCalendarSection', { content: section, ...locateDay(day) })
  // Returns the handler itself; nothing is logged or opened until the card is pressed.
  const showCelebrations = (section: Section, type: CalendarValueObjectsEventTypeEnum) => () => {
    enter(section)
    router.navigate({ pathname: '/bottom-sheets/celebrations', params: { date, type } })
  }
  const showTab = (section: Section, tab: string) => () => {
    enter(section)
    safeTabNavigation(tab)
  }

  return {
    handlePressTasksCard: showTab('DueTasks', 'tasks'),
    handlePressLeavesCard: () => {
      enter('Leaves')
      router.navigate({ pathname: '/bottom-sheets/leaves', params: { date } })
    },
    handlePressBirthdaysCard: showCelebrations('Birthdays', BIRTHDAY),
    handlePressNewJoinersCard: showCelebrations('NewJoiners', FIRSTDAY),
    handlePressWorkivesariesCard: showCelebrations('Workiversaries', WORKIVERSARY),
    // The card hands over the calendar event's id too, but the page is opened by the post's id.
    handlePressCompanyEventCard: ({ postId }: { postId: number }) => {
      enter('CompanyEvent')
      navigationRef.navigate(ROUTES.postShow, { id: postId })
    },
    // The page needs both ids: the training to open and the session within it.
    handlePressTrainingCard: (ids: { trainingId: number; trainingSessionId: number }) => {
      enter('TrainingSession')
      navigationRef.navigate(ROUTES.trainingDetail, { id: ids.trainingId, sessionId: ids.trainingSessionId })
    },
    handlePressShiftCard: showTab('Shift', 'shifts'),
  }
}
