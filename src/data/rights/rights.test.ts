/*
 * Checks three ways to learn what somebody may do: from the permissions inside a record, from the
 * company-wide answers, and from the answers fetched for a policy and its targets. The last two
 * ask a fake platform, whose answers are replaced between steps to see what the stores keep. Both
 * stores are shared by the whole run, so they are reset before they are asked. What isn't known
 * yet counts as a no throughout, while a verb that a record's policy doesn't list throws.
 */
import { ErrorLogger } from '@/core/logging'
import { markEndedSession } from '@/data/http'
import { Model } from '@/data/rest'
import { fakePlatform, refuse } from '@/data/rest/testing/fakePlatform'

import {
  can,
  contextlessPermissionsStore,
  Policy,
  policyAuthorizationsStore,
  pureCan,
  registerPolicy,
  Verbs,
} from '.'

describe('what somebody may do with a record', () => {
  class Badge extends Model<{ permissions: object }> {}
  // Exists to show that a policy isn't inherited: the lookup goes by the record's own constructor.
  class GoldenBadge extends Badge {}
  class BadgePolicy extends Policy<Badge> {
    /**
     * One path of two steps and one of a single step, so that both a nested and a top-level answer
     * are looked up.
     */
    protected readonly paths = { [Verbs.editPeriod]: 'badge.edit', [Verbs.deleteLeave]: 'delete' }
  }
  registerPolicy(Badge, BadgePolicy)

  const badge = new Badge({ permissions: { badge: { edit: true } } })

  test('is told by the tree that came with it, where a missing branch is a no', () => {
    expect(can(Verbs.editPeriod, badge)).toBe(true)
    // The tree has no 'delete', so the walk ends in undefined, which becomes false.
    expect(can(Verbs.deleteLeave, badge)).toBe(false)
    expect(can(Verbs.editPeriod, new Badge())).toBe(false)
    // Here the walk meets null halfway: 'badge' gives null, and the step to 'edit' gives undefined
    // instead of throwing.
    badge.set({ permissions: { badge: null } })
    expect(can(Verbs.editPeriod, badge)).toBe(false)
  })

  test('is nothing without a record, or without a policy for exactly its class', () => {
    const golden = new GoldenBadge({ permissions: { badge: { edit: true } } })
    for (const target of [undefined, null, golden, new Model()]) {
      expect(can(Verbs.editPeriod, target)).toBe(false)
      // BadgePolicy doesn't list this verb and would throw, so a plain false proves that no policy
      // was asked, not even for the golden badge.
      expect(can(Verbs.readOwnedAttendance, target)).toBe(false)
    }
  })

  test('can’t be asked of a policy that knows nothing of it', () => {
    expect(() => can(Verbs.readLeaves, badge)).toThrow('Unknown verb readLeaves in policy')
  })
})

test('what somebody may do in the company is a no until it is known, and follows each answer', async () => {
  const path = 'GET /permissions/permissions/contextless_v2'
  const platform = fakePlatform({ [path]: { timeoff: { companyManageTimeoff: true }, attendance: {} } })
  // The store may still hold answers from elsewhere; the no on the next line has to come from an
  // empty one.
  contextlessPermissionsStore().reset()
  expect(pureCan(Verbs.manageTimeoff)).toBe(false)

  await contextlessPermissionsStore().fetch()
  const asked = [Verbs.manageTimeoff, Verbs.autofillTimesheet, Verbs.editLocation, Verbs.readLeaves]
  // Autofill finds its scope but no action in it, locations have no scope at all, and 'readLeaves'
  // has no dot, so its action is the empty string.
  expect(asked.map(pureCan)).toEqual([true, false, false, false])

  platform.answers[path] = { locations: { locationManage: true } }
  await contextlessPermissionsStore().fetch()
  // The second answer says nothing about time off. Were it merged into the first, manageTimeoff
  // would still be true.
  expect(asked.map(pureCan)).toEqual([false, false, true, false])
})

test('a question that makes no sense is reported and answered with a no', () => {
  const report = jest.spyOn(ErrorLogger, 'trackError').mockImplementation(() => {})
  // Splitting undefined throws inside the policy; pureCan catches that, reports it and says no.
  expect(pureCan(undefined as never)).toBe(false)
  expect(report).toHaveBeenCalledTimes(1)
  report.mockRestore()
})

describe('policies that the platform is asked about', () => {
  const ASK = 'POST /permissions/permissions/authorize_policies'
  const person = (id: number | string) => ({ id, policyTargetClass: '::Employee' })
  const group = { id: 1, policyTargetClass: '::Expenses::ExpensableGroup' }
  const store = policyAuthorizationsStore()

  /** Says yes to everything about a target whose id is odd, and to what is about none. */
  const answerOdd = ({ body }: { body: { policy_keys: string[]; targets: { target_id: number }[] } }) =>
    (body.targets.length ? body.targets : [{ target_id: null, target_resource: null }]).map(target => ({
      ...target,
      policy_key: body.policy_keys[0],
      authorize: target.target_id === null || target.target_id % 2 === 1,
    }))

  let platform: ReturnType<typeof fakePlatform>
  beforeEach(() => {
    // Answers are kept between questions, so without this a test would find those of the one
    // before and send fewer requests than it counts.
    store.reset()
    platform = fakePlatform({ [ASK]: answerOdd })
  })

  test('only what is missing is asked, in one request', async () => {
    await store.authorizePolicies('employees.irpf', [person(1)])
    // Person 1 is known by now and left out. The id '2' is text here but goes out as the number 2.
    await store.authorizePolicies('employees.irpf', [person(3), person(1), person('2')])
    // Sends nothing: a no, as for person 2, is an answer too and isn't asked for again.
    await store.authorizePolicies('employees.irpf', [person(2), person(3)])
    expect(platform.requests.map(({ body }) => body)).toEqual([
      { policy_keys: ['employees.irpf'], targets: [{ target_id: 1, target_resource: '::Employee' }] },
      {
        policy_keys: ['employees.irpf'],
        targets: [
          { target_id: 3, target_resource: '::Employee' },
          { target_id: 2, target_resource: '::Employee' },
        ],
      },
    ])
    expect([1, 2, 3].map(id => store.for('employees.irpf', person(id)))).toEqual([true, false, true])
    // The group shares id 1 with a person who has a yes, but the class of the target is part of
    // the question.
    expect(store.for('employees.irpf', group)).toBe(false)
    expect(store.for('contracts.see_gross_salary', person(1))).toBe(false)
  })

  test('a question about no record is one of its own', async () => {
    await store.authorizePolicies('employees.irpf', [person(2)])
    // The answer about person 2 says nothing about the policy without a target, which is still
    // open here.
    expect(store.for('employees.irpf')).toBe(false)
    await store.authorizePolicies('employees.irpf')
    // An empty list means the same as no list, so this one is already answered and the count stays
    // at two requests.
    await store.authorizePolicies('employees.irpf', [])
    expect(platform.requests).toHaveLength(2)
    expect(store.for('employees.irpf')).toBe(true)
    // The id joins policy, target id and class with underscores; without a target the last two are
    // empty, which leaves both underscores at the end.
    expect(store.models.map(({ id }) => id)).toEqual(['employees.irpf_2_::Employee', 'employees.irpf__'])
  })

  test.each([
    ['a refusal', refuse(500), true],
    ['an ended session', markEndedSession([{ policy_key: 'a', target_id: 1, authorize: true }]), false],
  ])('%s leaves the answer open, to be asked again', async (_, answer, rejects) => {
    platform.answers[ASK] = answer
    const asking = store.authorizePolicies('employees.irpf', [person(1)])
    // A refusal rejects, whereas an answer from an ended session resolves quietly and is still not
    // kept.
    await (rejects ? expect(asking).rejects.toThrow() : asking)
    expect(store.for('employees.irpf', person(1))).toBe(false)
    platform.answers[ASK] = answerOdd
    // Gets its yes only if the failed attempt left nothing behind: a stored no would keep the
    // question from being sent.
    await store.authorizePolicies('employees.irpf', [person(1)])
    expect(store.for('employees.irpf', person(1))).toBe(true)
  })

  test('the answers are never loaded as a whole', async () => {
    await store.authorizePolicies('employees.irpf', [person(1)])
    await expect(store.fetch()).rejects.toThrow('Use authorizePolicies instead.')
    // The rejected fetch must not cost the answer that was already there.
    expect(store.length).toBe(1)
  })
})
