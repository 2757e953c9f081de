export { CelebrationsBS as default } from '@/modules/calendar'
