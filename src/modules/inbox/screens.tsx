/*
 * Joins the inbox list, loaded through a dynamic import, with the survey screens in one table.
 */
import { lateComponent } from '@/core/hooks'
import { ROUTES, type ScreenTable } from '@/core/navigation'
import { surveyScreens } from '@/modules/surveys'

export const screens: ScreenTable = {
  [ROUTES.inboxList]: { component: lateComponent(() => import('./InboxScreen')) },
  ...surveyScreens,
}
