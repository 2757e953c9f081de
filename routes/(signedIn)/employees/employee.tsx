export { EmployeeShow as default } from '@/modules/people'
