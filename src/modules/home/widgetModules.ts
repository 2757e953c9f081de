import { timeTrackingWidgetModule } from '@/modules/time_tracking'
import type { WidgetModule } from '@/modules/widgets'

import { companyLinks } from './links/companyLinks'
import { companyPosts } from './news/companyPosts'
import { onboarding } from './onboarding/onboarding'
import { todayBirthdays, todayJoiners } from './today/celebrations'
import { companyEvents } from './today/events'
import { todayLeaves } from './today/leaves'
import { todayWidgetModule } from './today/module'
import { todayShifts } from './today/shifts'
import { tasksDueToday } from './today/tasks'
import { todayTrainings } from './today/trainings'

/**
 * Whose widgets the home screen shows, by the names that analytics know the modules by. Of two widgets that weigh the
 * same, the one that stands first here comes first.
 */
export const widgetModules: readonly WidgetModule[] = [
  { name: 'timeoff', widgets: [todayLeaves] },
  { name: 'shifts', widgets: [todayShifts] },
  { name: 'tasks', widgets: [onboarding, tasksDueToday] },
  todayWidgetModule,
  timeTrackingWidgetModule,
  { name: 'social', widgets: [todayBirthdays, todayJoiners, companyEvents, companyLinks, companyPosts] },
  { name: 'trainings', widgets: [todayTrainings] },
]
