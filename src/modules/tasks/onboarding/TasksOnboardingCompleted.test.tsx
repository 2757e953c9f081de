/*
 * Checks when the sheet at the end of the onboarding is shown. Both hooks that feed the decision
 * are mocked, while the tasks store is the real one, so the tests can flip its flag and watch the
 * component react. One test covers the sheet appearing and going away, and a table covers the
 * cases that keep it hidden.
 */
import { act, render, screen } from '@testing-library/react-native'

import { ModalProvider } from '@/orlim/organisms/ModalProvider'
import { tasksStore } from '@/orlim/stores/tasksStore'

import { useOnboardingTasks } from '../records'
import { useHasOnboardingProcess } from '../useHasOnboardingProcess'
import TasksOnboardingCompleted from './TasksOnboardingCompleted'

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)
jest.mock('@/data/context', () => ({ useCurrentEmployeeId: () => 1 }))
// An employee without `hasWelcomeSpaceAccess` passes that part of the condition, which leaves the
// outcome to the two mocked hooks.
jest.mock('@/data/stores/people', () => ({ employeeStore: () => ({ current: {} }) }))
jest.mock('../records', () => ({ useOnboardingTasks: jest.fn() }))
jest.mock('../useHasOnboardingProcess', () => ({ useHasOnboardingProcess: jest.fn() }))

/**
 * The state in which the sheet is due. Each case overrides just the part that should prevent it.
 */
const over = { loading: false, hasOnboarding: true, allItemsCompleted: true }

const show = async (tasks: Partial<typeof over>, hasOnboardingProcess = false) => {
  jest
    .mocked(useOnboardingTasks)
    .mockReturnValue({ ...over, ...tasks } as ReturnType<typeof useOnboardingTasks>)
  jest
    .mocked(useHasOnboardingProcess)
    .mockReturnValue({ loading: false, hasOnboardingProcess, onboardingId: 1 })
  await render(
    <ModalProvider>
      <TasksOnboardingCompleted />
    </ModalProvider>,
  )
}
/**
 * Uses `queryByText` because it answers null when nothing is found, so absence can be expected as
 * well.
 */
const findSheet = () => screen.queryByText('Your onboarding is complete!')

// The store outlives a single test, and the first test leaves the flag false. Without this reset
// the cases below would pass for the wrong reason.
beforeEach(() => tasksStore().setOnboardingLoaded(true))

test('a finished onboarding is told until it has been seen', async () => {
  await show({})
  expect(findSheet()).toBeOnTheScreen()
  await act(() => tasksStore().setOnboardingLoaded(false))
  expect(findSheet()).toBeNull()
})

test.each([
  ['tasks are open', { allItemsCompleted: false }, false],
  ['nobody has closed the process', {}, true],
  ['there never was one, or the platform did not say', { hasOnboarding: false }, false],
])('it is not told while %s', async (_case, tasks, hasProcess) => {
  await show(tasks, hasProcess)
  expect(findSheet()).toBeNull()
})
