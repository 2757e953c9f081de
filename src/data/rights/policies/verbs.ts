/**
 * What somebody may do. A plain name is asked about one record (`can`); a scope and an action joined by a dot are
 * asked about the whole company (`pureCan`), except `useCompanyDocuments` and `createExpenses`, which an
 * employee's record answers.
 */
export const Verbs = {
  readHirings: 'readHirings',
  readLeaves: 'readLeaves',
  createLeaves: 'createLeaves',
  updateLeave: 'updateLeave',
  updateLeaves: 'updateLeaves',
  deleteLeave: 'deleteLeave',
  manageLeaveDocuments: 'manageLeaveDocuments',
  manageLeavesDocuments: 'manageLeavesDocuments',
  shareProfileEmail: 'shareProfileEmail',
  readOwnedAttendance: 'readOwnedAttendance',
  editPeriod: 'editPeriod',
  readDocuments: 'readDocuments',
  editDocuments: 'editDocuments',
  editDocument: 'editDocument',
  useCompanyDocuments: 'documents.companyUseCompanyDocuments',
  seeInternalDocuments: 'seeInternalDocuments',
  seePublicDocuments: 'seePublicDocuments',
  editInternalDocuments: 'editInternalDocuments',
  editPublicDocuments: 'editPublicDocuments',
  sharePreferredName: 'sharePreferredName',
  createExpenses: 'expenses.expenseCreateExpenses',
  manageShifts: 'manageShifts',
  upsertBookings: 'upsertBookings',
  bulkCancelBookings: 'bulkCancelBookings',
  editManager: 'editManager',
  editLocation: 'locations.locationManage',
  manageTimeoff: 'timeoff.companyManageTimeoff',
  editPersonal: 'editPersonal',
  manageAnyEmployeeFolder: 'documents.employeeManageAnyEmployeeFolder',
  autofillTimesheet: 'attendance.shiftAutofill',
  createExpensesForOthers: 'expenses.expenseCreateExpensesForOthers',
  approveLeaves: 'approveLeaves',
} as const

export type Verb = (typeof Verbs)[keyof typeof Verbs]
