/*
 * Checks that the picker asks the guards in order, stops at the first that allows and gets past
 * one that throws. Each fake guard notes its name in the shared `asked` list.
 */
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'

import { ErrorLogger } from '@/core/logging'
import { SheetHost } from '@/orlim/organisms/sheets/SheetHost'

import { AnnouncementPicker } from './AnnouncementPicker'

const asked: string[] = []
const announcement = (name: string, guard: () => boolean) => ({
  component: () => <Text>{name}</Text>,
  guard: async () => {
    asked.push(name)
    return guard()
  },
})
const no = () => false
const yes = () => true
/**
 * Thrown inside the async guard, this reaches the picker as a rejected promise.
 */
const broken = () => {
  throw new Error('broken')
}

const start = (announcements: ReturnType<typeof announcement>[]) =>
  render(<AnnouncementPicker announcements={announcements} />, { wrapper: SheetHost })

async function pick(...guards: (() => boolean)[]) {
  const announcements = guards.map((guard, index) => announcement(String(index), guard))
  const { rerender } = await start(announcements)
  // Rendering again with the same array must not start a second search, which would add names to
  // `asked`.
  await act(async () => rerender(<AnnouncementPicker announcements={announcements} />))
}

beforeEach(() => {
  asked.length = 0
})

test('the first announcement that may be seen shows alone; a broken one hides no other', async () => {
  const reported = jest.spyOn(ErrorLogger, 'trackError').mockImplementation(() => {})
  await pick(no, broken, yes, yes)
  expect(screen.getByText('2')).toBeTruthy()
  expect(screen.queryByText('3')).toBeNull()
  // Guard 3 is missing because the search ended at 2.
  expect(asked).toEqual(['0', '1', '2'])
  expect(reported).toHaveBeenCalledTimes(1)
})

test('nothing to announce is found out once', async () => {
  await pick(no, no)
  expect(screen.queryByText(/./)).toBeNull()
  expect(asked).toEqual(['0', '1'])
})
