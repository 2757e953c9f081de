/*
 * Fills the empty tables of expenses and groups with sample data placed relative to the current
 * day. Single expenses come first, then groups with their contents, and approval is requested
 * last, when every record and its group are in place. The tables come in as arguments because this
 * runs while the state that will hold them is still being built.
 */
import { day, localNow } from '../../core/dates'
import type { Platform } from '../../core/platform'
import type { Table } from '../../core/table'
import { company } from '../company/state'
import { writeSample } from '../files/samples'
import { storeFile } from '../files/state'
import type { Employee } from '../people/records'
import { people } from '../people/state'
import { projects } from '../projects/state'
import { askForApproval } from './approval'
import { DETAILS, EMPTY, NOT_HANDED_IN, type Expensable, type ExpenseGroup, type Status } from './records'
import { EVERYDAY, GROUPS, SPENDINGS, type Spending } from './seeds'

/** Lays out what people have spent, around today. */
export function seedExpenses(platform: Platform, all: Table<Expensable>, groups: Table<ExpenseGroup>) {
  const { personas, employees, findByKey } = people(platform)
  const { companies } = company(platform)
  const today = localNow(platform)

  // One stored file serves as the receipt of every expense that names a merchant.
  const receipt = storeFile(platform, writeSample('Receipt.png', 'Receipt'))
  const { workers } = projects(platform)

  /** A day of this month or of one before; what would lie in the future was today. */
  const dayOf = (monthsAgo: number, dayOfMonth: number) => {
    // On the 10th, day 20 of this month becomes today, while day 20 with monthsAgo 1 stays the
    // 20th of last month.
    const date = today.startOf('month').minus({ months: monthsAgo }).set({ day: dayOfMonth })
    return date > today ? today : date
  }
  // Drafts and untouched card payments were never handed in, so they get no time; the others get
  // noon of their day, written in UTC.
  const handedInOn = (status: Status | null, date: typeof today) =>
    status === null || status === 'draft' ? null : date.set({ hour: 12 }).toUTC().toISO()

  const spend = (
    { id, company_id }: Employee,
    {
      status,
      merchant = null,
      amount,
      monthsAgo = 0,
      payment,
      category = 'meals',
      withFormerProject,
      ...given
    }: Spending,
    group_id: number | null = null,
  ) => {
    const date = dayOf(monthsAgo, given.day)
    // The default steps in only for undefined. A currency given as null stays null, as the card
    // payment without an amount needs it.
    const { currency = companies.get(company_id)?.currency } = given
    // Every form field starts as null, and what is known then overwrites it, so the order of the
    // spreads matters. Mileage keeps its own category whatever was given, and a given payment
    // means the company card.
    return all.add({
      ...EMPTY,
      employee_id: id,
      reporter_id: id,
      company_id,
      status,
      group_id,
      file_ids: merchant ? [receipt.id] : [],
      resource_type: given.resource_type ?? EMPTY.resource_type,
      creation_type: given.creation_type ?? EMPTY.creation_type,
      review_request_at: handedInOn(status, date),
      approval_flow_reason: given.approval_flow_reason ?? null,
      paid_at: status === 'paid' ? date.toUTC().toISO() : null,
      details: {
        ...Object.fromEntries(DETAILS.map(name => [name, null])),
        ...given.trip,
        amount,
        category: given.resource_type === 'Mileage' ? 'mileage' : category,
        currency,
        effective_on: day(date),
        merchant_name: merchant,
        user_merchant: merchant,
        payment: payment ?? 'reimbursable',
        payment_method: payment ? 'company_card' : 'own_card',
        taxes: [],
        projects: withFormerProject
          ? workers
              .filter(({ employee_id, assigned }) => employee_id === id && !assigned)
              .slice(0, 1)
              .map(worker => ({ project_worker_id: worker.id, subproject_id: 2 }))
          : [],
      },
    })
  }

  const spender = findByKey('spender')
  // Only people who can sign in get expenses of their own here; groups further down go by key
  // instead.
  const canSignIn = new Set(personas.map(({ email }) => email))
  for (const employee of employees.filter(({ email }) => canSignIn.has(email))) {
    if (employee === spender) for (const spending of SPENDINGS) spend(employee, spending)
    else
      for (const { daysAgo, ...spending } of EVERYDAY) {
        // Turns a distance in days into the day and month that spend expects. On 2 May, five days
        // ago becomes day 27 with monthsAgo 1; a step back over one month is enough, as EVERYDAY
        // reaches no further than five days.
        const date = today.minus({ days: daysAgo })
        // The manager has decided about all but one, or nothing else would be seen in her inbox.
        const isDecided = spending.status === 'pending' && employee !== findByKey('employee')
        const status = isDecided ? 'approved' : spending.status
        spend(employee, { ...spending, status, day: date.day, monthsAgo: date.month === today.month ? 0 : 1 })
      }
  }

  for (const { owner: key, name, description = null, status, monthsAgo = 0, papers = [], spent } of GROUPS) {
    const owner = findByKey(key)
    if (!owner) continue
    // The group is added before its expenses, because they need its id. They also take over its
    // status and month.
    const group = groups.add({
      ...NOT_HANDED_IN,
      company_id: owner.company_id,
      owner_id: owner.id,
      name,
      description,
      status,
      review_request_at: handedInOn(status, dayOf(monthsAgo, 8)),
      file_ids: papers.map(filename => storeFile(platform, writeSample(filename, name)).id),
    })
    for (const spending of spent) spend(owner, { ...spending, status, monthsAgo }, group.id)
  }

  const manager = findByKey('manager')
  if (manager && spender) {
    const onBehalf = { status: 'pending', merchant: 'Hotel Miramar', amount: 7400, day: 6 } as const
    // spend makes the owner the reporter, so the manager is put in afterwards, on the record it
    // returns.
    spend(spender, onBehalf).reporter_id = manager.id
  }

  const ask = (ownerId: number, subject: Expensable | ExpenseGroup, contents?: Expensable[]) => {
    const owner = employees.get(ownerId)
    // Without a manager nobody is asked, and the subject stays pending with no request behind it.
    if (owner?.manager_id && subject.status === 'pending') askForApproval(platform, owner, subject, contents)
  }
  // Expenses in a group don't ask for themselves; their group asks once and passes them along as
  // its contents.
  for (const each of all.filter(({ group_id }) => group_id === null)) ask(each.employee_id, each)
  for (const group of groups.all)
    ask(
      group.owner_id,
      group,
      all.filter(({ group_id }) => group_id === group.id),
    )
}
