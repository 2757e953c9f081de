/*
 * Checks that a row which stays mounted overnight words its due date anew, though the task hasn't
 * changed.
 */
import { act, render, screen } from '@testing-library/react-native'

import { setupI18n } from '@/core/i18n'
import { Providers } from '@/orlim/catalogue/Providers'
import { type AppStateName, appState } from '@/platform/appState'

import { TaskListItem } from '../records'
import { TaskRow } from './TaskRow'

test('who comes back the next morning sees how much time is left by then', async () => {
  // A time without an offset is local, so the fifth and the sixth of December are neighbours in
  // whatever zone the test runs.
  jest.useFakeTimers({ now: new Date('2026-12-05T20:00') })
  await setupI18n('en')
  const listeners = new Set<(state: AppStateName) => void>()
  jest.spyOn(appState, 'onChange').mockImplementation(listener => {
    listeners.add(listener)
    return () => listeners.delete(listener)
  })
  const task = new TaskListItem({
    __typename: 'TasksTask',
    id: 7,
    name: 'Count the change',
    type: 'single_task',
    dueOn: '2026-12-06',
    completedAt: null,
    _policies: null,
  } as never)
  await render(
    <Providers firstLevel>
      <TaskRow task={task} />
    </Providers>,
  )
  screen.getByText('Tomorrow')

  // Moving the clock fires no timers. The row learns of the new day only from the listeners caught
  // above, which are told that the app is active again.
  jest.setSystemTime(new Date('2026-12-06T07:00'))
  await act(async () => listeners.forEach(listener => listener('active')))
  screen.getByText('Today')
})
