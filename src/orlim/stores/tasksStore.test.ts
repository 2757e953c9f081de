/*
 * Checks that what a newcomer's session sets is gone once the singletons are reset, by comparing
 * copies of the store's properties before and after.
 */
import { resetAllSingletonCollections } from '@/core/state'

import { tasksStore } from './tasksStore'

test('a newcomer who signs out leaves no welcome space and no counts to the next person', async () => {
  const before = { ...tasksStore() }
  tasksStore().setWelcomeAccess(true)
  tasksStore().setTasksCount({ completed: 1, total: 3, isShown: true })
  tasksStore().setOnboardingLoaded(true)
  await resetAllSingletonCollections()
  expect({ ...tasksStore() }).toEqual(before)
})
