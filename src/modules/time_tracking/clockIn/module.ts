/*
 * Describes the clock-in widget to the widget system: when it shows, what it asks for ahead, and a
 * component that is imported dynamically instead of with this module.
 */
import { lateComponent } from '@/core/hooks'
import { hasClockIn } from '@/data/availability'
import { firstOpenShift } from '@/data/stores/attendance'
import type { WidgetModule } from '@/modules/widgets'

export const timeTrackingWidgetModule: WidgetModule = {
  name: 'timetracking',
  widgets: [
    {
      name: 'ClockIn',
      group: 'Today',
      optimisticHeight: 228,
      categories: ['home'],
      weight: 'highest',
      shouldShow: hasClockIn,
      asksFirst: firstOpenShift.askAhead,
      component: lateComponent(() => import('./widget/FinalClockInComponent')),
    },
  ],
}
