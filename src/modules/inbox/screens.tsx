import { lateComponent } from '@/core/hooks'

export const InboxScreen = lateComponent(() => import('./InboxScreen'))
