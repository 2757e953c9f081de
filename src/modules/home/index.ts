import { lateComponent } from '@/core/hooks'

export const HomeNavigator = lateComponent(() => import('./HomeNavigator'))
