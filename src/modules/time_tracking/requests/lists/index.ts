export { OvertimeRequestListContent } from './OvertimeRequestListContent'
