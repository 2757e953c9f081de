/*
 * Feeds hand-built query answers to `readOnboarding`, with no rendering and no client. The helpers
 * make items, and `onboarding` wraps them in the nesting of the real answer, keeping the items of
 * begun steps apart from the planned counts, because completeness is judged by comparing the two.
 */
import type { MaterializedItemFragment } from '@/data/graphql/generated/fragments/MaterializedItem'

import { readOnboarding } from './useOnboardingTasks'

/**
 * Every item gets an id of its own, so a task repeated in two steps can be recognised only by its
 * type and `resourceId`.
 */
let lastId = 0
const task = (resourceId: number, status = 'completed'): MaterializedItemFragment => ({
  id: ++lastId,
  actionIdentifier: null,
  resourceId,
  resourceType: 'Tasks::Task',
  status,
})
const action = (
  resourceId: number,
  status = 'completed',
  actionIdentifier = 'send_survey_action',
): MaterializedItemFragment => ({
  ...task(resourceId, status),
  actionIdentifier,
  resourceType: 'Processes::MaterializedAction',
})

/**
 * The two lists may differ in length: `[[task(1)]]` with `[1, 3]` is one begun step out of two,
 * with one item done of four planned.
 */
const onboarding = (steps: MaterializedItemFragment[][], planned: number[]) =>
  readOnboarding({
    employeeOnboarding: {
      employeeOnboardingsConnection: {
        nodes: [
          {
            id: 1,
            materializedProcess: {
              id: 2,
              status: 'running',
              materializedStepsConnection: {
                nodes: steps.map((nodes, id) => ({ id, materializedItemsConnection: { nodes } })),
              },
              process: {
                id: 3,
                stepsConnection: {
                  nodes: planned.map((totalCount, id) => ({ id, itemsConnection: { totalCount } })),
                },
              },
            },
          },
        ],
      },
    },
  })

// In the second case the keys differ by type although both numbers are 7, so 1 task and 1 action
// reach the planned 2. Were they merged, the sum would be 1 and the onboarding would never count
// as done.
test.each([
  ['every task is done and every survey sent', [[task(1), task(2)], [action(7)]], [2, 0, 1], true],
  ['a task and an action have the same number', [[task(7), action(7)]], [2], true],
  ['a task is open', [[task(1), task(2, 'pending')]], [2], false],
  ['a survey was not sent yet', [[task(1), action(7, 'pending')]], [2], false],
  ['a step has not begun', [[task(1)]], [1, 3], false],
])('whether all is done when %s', (_case, steps, planned, isDone) => {
  expect(onboarding(steps, planned).allItemsCompleted).toBe(isDone)
})

test('a task of two steps is listed once, and only sent surveys are', () => {
  const sent = action(11)
  const steps = [
    [task(11), task(12), sent],
    [task(11), action(5, 'pending'), action(6, 'completed', 'send_email')],
  ]
  // The total is the planned 3 + 3, not the number of items found, which is five once the second
  // task 11 is dropped.
  expect(onboarding(steps, [3, 3])).toMatchObject({ taskIds: [11, 12], actions: [sent], totalItems: 6 })
})
