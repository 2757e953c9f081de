import type { DateTime } from 'luxon'
import type { ComponentType } from 'react'

import { getTodayDateTime } from '@/core/dates'
import { lateComponent } from '@/core/hooks'
import { BiometricAnnouncement } from '@/modules/auth'
import { TasksOnboardingCompleted } from '@/modules/tasks'

import {
  shouldSeeBiometricAnnouncement,
  shouldSeeCalendarAnnouncement,
  shouldSeeHomeAnnouncement,
  shouldSeePerformanceReviewsAnnouncement,
  shouldSeeProductUpdatesAnnouncement,
  shouldSeeSwapShiftsAnnouncement,
  shouldSeeTasksOnboardingCompleted,
} from './guards'
import { HomeAnnouncement } from './HomeAnnouncement'

const CalendarAnnouncement = lateComponent(() => import('./CalendarAnnouncement'))
const PerformanceReviewsAnnouncement = lateComponent(() => import('./PerformanceReviewsAnnouncement'))
const ProductUpdatesAnnouncement = lateComponent(() => import('./ProductUpdatesAnnouncement'))
const SwapShiftsAnnouncement = lateComponent(() => import('./SwapShiftsAnnouncement'))

/** Something new that people are told of once. */
export interface AnnouncementEntry {
  component: ComponentType
  /** Whether the person is to see it now. */
  guard: () => Promise<boolean>
  /** By then it is no news any more. */
  expirationDate?: DateTime
}

/** The month begins with the run of the app: only one that is never closed outlives its news. */
const expirationDate = getTodayDateTime().plus({ months: 1 })

/** In the order of their weight: a person sees one at a time, the first whose guard lets it through. */
export const ANNOUNCEMENTS: readonly AnnouncementEntry[] = [
  { component: HomeAnnouncement, guard: shouldSeeHomeAnnouncement },
  { component: BiometricAnnouncement, guard: shouldSeeBiometricAnnouncement },
  { component: TasksOnboardingCompleted, guard: shouldSeeTasksOnboardingCompleted },
  { component: SwapShiftsAnnouncement, guard: shouldSeeSwapShiftsAnnouncement, expirationDate },
  {
    component: PerformanceReviewsAnnouncement,
    guard: shouldSeePerformanceReviewsAnnouncement,
    expirationDate,
  },
  { component: CalendarAnnouncement, guard: shouldSeeCalendarAnnouncement, expirationDate },
  { component: ProductUpdatesAnnouncement, guard: shouldSeeProductUpdatesAnnouncement },
]
