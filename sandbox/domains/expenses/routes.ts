/*
 * Answers the requests about expenses: listing, reading, writing, deleting, grouping and handing
 * in. Changes from a body go through write, which works on a draft; create adds that draft to the
 * table and update copies it back onto the stored record, both after an optional check. Records
 * are looked up through find, which hides those whose owner the caller may not manage, and leave
 * through presentExpensable.
 */
import { found, refuse, refuseFields } from '../../core/answer'
import type { Call, Routes } from '../../core/domain'
import { withdrawApproval } from '../approvals/state'
import { storeFile } from '../files/state'
import { readDetails, readFiles } from './form'
import { look, readReceipt, sign } from './receipts'
import { EMPTY, isDraft, isPaidByCard, type Expensable } from './records'
import { mayEdit, mayReportFor, missingFields, moveToGroup } from './rules'
import { expenses, handIn, ownerOf, presentExpensable } from './state'

/**
 * Without an id the one in the path counts, which is also how update works when it is called with
 * the call alone. An expense of somebody the caller may not manage is answered with 404, as if it
 * didn't exist.
 */
const find = (call: Call, id = call.params.number('id')) => {
  const expensable = found(expenses(call).all.get(id), 'expense')
  const owner = ownerOf(call, expensable.employee_id)
  return owner ? { expensable, owner } : refuse(404, 'There is no such expense')
}

type Draft = Omit<Expensable, 'id'>
type Check = (draft: Draft) => void

/** Writes what a body holds; files are added and removed by lists of their own. */
function write(call: Call, draft: Draft): Draft {
  const { body } = call
  Object.assign(draft.details, readDetails(body))
  // This comes before the files, so a refused move ends the request before any of them is stored.
  // A group_id without a number takes the expense out of its group.
  if (body.has('group_id')) moveToGroup(call, draft, body.number('group_id') ?? null)
  const { added, removed } = readFiles(body)
  const addedIds = added.map(file => storeFile(call, file).id)
  // Builds a new list instead of pushing to the old one, because a new draft still shares its
  // array with EMPTY. With files 5 and 6, 5 removed and 9 added, the result is 6 and 9.
  draft.file_ids = [...draft.file_ids.filter(id => !removed.includes(id)), ...addedIds]
  if (body.has('signed_document_id')) draft.signed_document_id = body.number('signed_document_id') ?? null
  // Looked up only now, so that a document set by this same body counts. Removing its file also
  // unlinks the document.
  const signed = expenses(call).signed.get(draft.signed_document_id)
  if (signed && removed.includes(signed.file_id)) draft.signed_document_id = null
  return draft
}

/** Whose expense the body says it is; the caller's own when it says nothing. */
function findOwner(call: Call) {
  const owner = ownerOf(call, call.body.number('employee_id') ?? call.me.employee.id)
  const mayReport = owner && mayReportFor(call, owner)
  return mayReport ? owner : refuse(403, 'You may not add expenses for this person')
}

/** One that is refused leaves nothing behind. */
function create(call: Call, check?: Check): Expensable {
  const { body, me } = call
  const owner = findOwner(call)
  const draft = write(call, {
    ...EMPTY,
    resource_type: body.text('resource_type') === 'Mileage' ? 'Mileage' : 'Expense',
    creation_type: body.text('creation_type') === 'automatic' ? 'automatic' : 'manual',
    employee_id: owner.id,
    reporter_id: me.employee.id,
    company_id: me.company.id,
    details: {},
  })
  // Has to run before the draft is added, or an incomplete expense would stay in the table after
  // the refusal.
  check?.(draft)
  return expenses(call).all.add(draft)
}

function update(call: Call, id?: number, check?: Check) {
  const { expensable } = find(call, id)
  if (!mayEdit(call, expensable)) refuse(403, 'This expense can’t be changed any more')
  // Works on a deep copy, since write changes details in place. A refusal by the group, the new
  // owner or the check then leaves the stored record as it was.
  const draft = write(call, structuredClone(expensable))
  const isForOther =
    call.body.has('employee_id') && call.body.number('employee_id') !== expensable.employee_id
  if (isForOther) draft.employee_id = findOwner(call).id
  check?.(draft)
  return Object.assign(expensable, draft)
}

const fromDocument = (write: (call: Call) => Expensable) => async (call: Call) => {
  // Waits and refuses before anything is written, so an unreadable receipt neither creates nor
  // changes an expense. The receipt is read after the write, because it only fills what the body
  // left open.
  await look(call)
  const expensable = write(call)
  readReceipt(call, expensable)
  return presentExpensable(call, expensable)
}

function changeGroup(call: Call, groupId: number | null) {
  // All ids are looked up before the first expense moves, so one that can't be found stops the
  // request with nothing moved.
  const chosen = (call.body.numbers('ids') ?? []).map(id => find(call, id).expensable)
  for (const expensable of chosen) moveToGroup(call, expensable, groupId)
  return chosen.map(expensable => presentExpensable(call, expensable))
}

export const expenseRoutes: Routes = {
  'GET /expenses/expensables': call => {
    const { query } = call
    const [ids, groupIds] = [query.numbers('ids'), query.numbers('group_ids')]
    const [employeeIds, reporterIds] = [query.numbers('employee_ids'), query.numbers('reporter_ids')]
    /** Spent by one of these, or reported for somebody else by one of those. */
    const isAskedFor = ({ employee_id, reporter_id }: Expensable) =>
      !(employeeIds ?? reporterIds) ||
      Boolean(employeeIds?.includes(employee_id) || reporterIds?.includes(reporter_id))
    // Dates are compared as text, day by day and with both ends included. An absent start is '',
    // which sorts before every date, and an absent end is '9', which sorts after '2025-12-31'.
    const [from, to] = [query.text('from')?.slice(0, 10) ?? '', query.text('to')?.slice(0, 10) ?? '9']
    // All conditions have to hold together: group_ids alone shows no grouped expenses, as
    // include_grouped must be set too. Card payments without a status count as drafts here.
    return expenses(call)
      .all.filter(expensable => {
        // An expense without a date is treated as one of today.
        const date = String(expensable.details.effective_on ?? call.platform.now().toISOString()).slice(0, 10)
        return (
          ownerOf(call, expensable.employee_id) !== undefined &&
          (!ids || ids.includes(expensable.id)) &&
          isAskedFor(expensable) &&
          (!groupIds || groupIds.includes(expensable.group_id ?? 0)) &&
          (expensable.group_id === null || query.flag('include_grouped') === true) &&
          (!isDraft(expensable) || query.flag('include_manual_drafts') === true) &&
          date >= from &&
          date <= to
        )
      })
      .map(expensable => presentExpensable(call, expensable))
  },

  'GET /expenses/expensables/:id': call => presentExpensable(call, find(call).expensable),
  'POST /expenses/expensables': call => presentExpensable(call, create(call)),
  'PUT /expenses/expensables/:id': call => presentExpensable(call, update(call)),
  'PATCH /expenses/expensables/:id': call => presentExpensable(call, update(call)),

  'DELETE /expenses/expensables/:id': call => {
    const { expensable } = find(call)
    if (!mayEdit(call, expensable) || isPaidByCard(expensable))
      refuse(403, 'This expense can’t be deleted any more')
    // An approver can delete a pending expense, so its request for approval has to go along with
    // it.
    withdrawApproval(call, expensable.approval_flow_id)
    expenses(call).all.remove(expensable.id)
  },

  'POST /expenses/expensables/ready_to_review': call => {
    const id = call.body.number('id')
    const checkCompleteness = (draft: Draft) => {
      const missing = missingFields(call, draft)
      if (missing.length > 0) refuseFields(Object.fromEntries(missing.map(name => [name, ['is missing']])))
    }
    const expensable =
      id === undefined ? create(call, checkCompleteness) : update(call, id, checkCompleteness)
    // The owner is looked up again, because the body may just have given the expense to somebody
    // else.
    const { owner } = find(call, expensable.id)
    handIn(call, owner, expensable)
    return presentExpensable(call, expensable)
  },

  'POST /expenses/expensables/create_from_document': fromDocument(create),
  'POST /expenses/expensables/:id/update_from_document': fromDocument(update),
  'POST /expenses/expensables/bulk_add_to_group': call =>
    changeGroup(call, call.body.number('group_id') ?? null),
  'POST /expenses/expensables/bulk_remove_from_group': call => changeGroup(call, null),

  'GET /expenses/categories': () => [],

  'POST /expenses/signed_documents': sign,
}
