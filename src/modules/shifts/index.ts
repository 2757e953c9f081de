import { lateComponent } from '@/core/hooks'

export const ShiftsNavigator = lateComponent(() => import('./ShiftsNavigator'))
