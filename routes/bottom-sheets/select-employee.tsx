export { SelectEmployeeBS as default } from '@/modules/people'
