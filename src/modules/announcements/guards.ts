/*
 * Answers, for each announcement, whether the person should see it now, from stored flags, stores,
 * rights and available modules. Each guard is async, so the list can await them alike, and each
 * reads its state when called, not when the module loads.
 */
import { notificationsDialogsStore } from '@/core/permissions'
import { checkForTabsVisibility, isModuleAvailable, shiftManagementModuleEnabled } from '@/data/availability'
import { getCurrentEmployee } from '@/data/context'
import { hasFeature } from '@/data/rights'
import { biometricAuthStore } from '@/modules/auth'
import { tasksStore } from '@/orlim/stores/tasksStore'

import { calendar, getProductUpdatesAnnouncementSeen, performanceReviews, shiftSwaps } from './seen'

export const shouldSeeHomeAnnouncement = async () => notificationsDialogsStore().shouldShow('home')

export const shouldSeeBiometricAnnouncement = async () => biometricAuthStore().shouldShowBiometricAnnouncement

export const shouldSeeTasksOnboardingCompleted = async () => tasksStore().shouldShowTasksOnboardingCompleted

/** Of use only to people whose shifts are planned, where these may be swapped. */
export async function shouldSeeSwapShiftsAnnouncement() {
  // The checks that need no waiting come first, so the tabs are asked for only when nothing else
  // has ruled the announcement out.
  if (shiftSwaps.getAnnouncementSeen()) return false
  if (!hasFeature('shift_management_swapping_shifts') || !shiftManagementModuleEnabled()) return false
  const employee = getCurrentEmployee()
  // With no current employee there are no tabs to check, and the answer is true.
  return !employee || (await checkForTabsVisibility(employee.id)).hasShiftManagement
}

export const shouldSeePerformanceReviewsAnnouncement = async () =>
  !performanceReviews.getAnnouncementSeen() && isModuleAvailable('review_process')

export const shouldSeeCalendarAnnouncement = async () => !calendar.getAnnouncementSeen()

/**
 * The await inside the brackets matters: a promise is truthy, so negating it directly would give
 * false every time.
 */
export const shouldSeeProductUpdatesAnnouncement = async () => !(await getProductUpdatesAnnouncementSeen())
