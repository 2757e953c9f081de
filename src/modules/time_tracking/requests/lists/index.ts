export { EditRequestListContent } from './EditRequestListContent'
export { OvertimeRequestListContent } from './OvertimeRequestListContent'
