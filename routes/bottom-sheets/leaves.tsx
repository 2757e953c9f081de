export { LeavesBS as default } from '@/modules/calendar'
