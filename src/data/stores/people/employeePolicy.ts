/*
 * Maps each verb that can be asked about an employee to a dotted path in that employee's
 * permissions. The employees module registers it for its model, after which the rights check finds
 * it by the record it is given. The path 'expenses.create' is met by { expenses: { create: true }
 * }, and 'company_documents' by a value at the top level.
 */
import { Policy, Verbs } from '@/data/rights'

import type { EmployeeModel } from './employees'

export class EmployeePolicy extends Policy<EmployeeModel> {
  /**
   * Asking for a verb without a path here raises an error instead of answering no.
   */
  protected readonly paths = {
    [Verbs.readHirings]: 'hirings.read',
    [Verbs.readLeaves]: 'leaves.read',
    [Verbs.createLeaves]: 'leaves.create',
    [Verbs.updateLeaves]: 'leaves.update',
    [Verbs.approveLeaves]: 'leaves.approve',
    [Verbs.manageLeavesDocuments]: 'leaves.manage_documents',
    [Verbs.shareProfileEmail]: 'profile.email.read',
    [Verbs.sharePreferredName]: 'preferred_name.read',
    [Verbs.readDocuments]: 'documents.read',
    [Verbs.editDocuments]: 'documents.edit',
    [Verbs.useCompanyDocuments]: 'company_documents',
    [Verbs.seeInternalDocuments]: 'internal_documents.see',
    [Verbs.editInternalDocuments]: 'internal_documents.edit',
    [Verbs.seePublicDocuments]: 'public_documents.see',
    [Verbs.editPublicDocuments]: 'public_documents.edit',
    [Verbs.createExpenses]: 'expenses.create',
    [Verbs.manageShifts]: 'shifts.manage',
    [Verbs.upsertBookings]: 'bookings.upsert',
    [Verbs.bulkCancelBookings]: 'bookings.bulk_cancel',
    [Verbs.editManager]: 'personal.edit_manager',
    [Verbs.editPersonal]: 'personal.edit',
  }
}
