import { timeTrackingWidgetModule } from '@/modules/time_tracking'
import type { WidgetModule } from '@/modules/widgets'

import { todayWidgetModule } from './today/module'

/** Whose widgets the home screen shows. Of two that weigh the same, the one that stands first here comes first. */
export const widgetModules: readonly WidgetModule[] = [todayWidgetModule, timeTrackingWidgetModule]
