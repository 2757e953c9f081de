import { lateComponent } from '@/core/hooks'

/**
 * Loaded through a dynamic import, not together with this module.
 */
export const Inbox = lateComponent(() => import('./Inbox'))
export { useInboxNotificationCountPoll } from './records/useInboxNotificationCountPoll'
