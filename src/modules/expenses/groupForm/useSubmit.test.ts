/*
 * Checks that saving a group survives bad connections without losing or doubling anybody's work.
 * The navigation, the company, the toasts and the requests are mocked, while the draft and the
 * submit hook are the real ones. A mutable group plays the platform: the mocked question reads it,
 * the mocked update rewrites it, and a list of line states decides how each update ends. Leaving
 * the screen is the sign that a save went through.
 */
import { act, renderHook } from '@testing-library/react-native'

import { HttpError, NETWORK_ERROR } from '@/data/http/HttpError'
import { LocalAttachment } from '@/data/stores/files'

import type { ExpenseGroup } from '../records/groups'
import { GroupDraft } from './GroupDraft'
import { useSubmit } from './useSubmit'

/**
 * Jest lifts the mock calls above the rest of the file and lets their factories use outer
 * variables only if the names begin with mock. That is why the helpers below carry the prefix.
 */
const mockLeave = jest.fn()
jest.mock('@/core/navigation', () => ({
  ...jest.requireActual('@/core/navigation'),
  useLeaveScreen: () => mockLeave,
  useReplaceScreen: jest.fn(),
}))
jest.mock('@/data/context', () => ({
  ...jest.requireActual('@/data/context'),
  useCurrentCompanyId: () => 1,
}))
jest.mock('@/orlim/organisms/ToastProvider', () => ({
  useToast: () => jest.fn(),
  useRevocableToast: () => jest.fn(),
}))

/**
 * The part of the update's input that the pretended platform reads.
 */
interface Change {
  name: string
  description: string
  files: { name: string }[]
  filesIdToRemove: number[]
}

const paper = (id: number, filename: string) => ({ id, filename }) as ExpenseGroup['files'][number]
const map = new LocalAttachment({ uri: 'file:///map.png', name: 'Map.png', type: 'image/png' })

/** What the platform has of the group. */
let mockGroup: ExpenseGroup
/** Of the next requests: whether they arrive, and whether anybody hears of it. */
let mockLine: ('lost' | 'unheard' | 'good')[]
/**
 * Runs before each answer about the group, so a test can make that question fail.
 */
const mockQuestion = jest.fn()

jest.mock('../records/groupReload', () => ({
  async askForGroup() {
    await mockQuestion()
    return { ...mockGroup }
  },
}))
jest.mock('../records/groupMutations', () => ({
  useGroupCreation: jest.fn(),
  proveGroup: jest.fn(),
  // A lost request changes nothing, an unheard one changes the group and then throws all the same,
  // and a good one does so and returns. When the list has run out, the line is good.
  useUpdate: () => ({
    update: async ({ files, filesIdToRemove, ...texts }: Change) => {
      const line = mockLine.shift() ?? 'good'
      const added = files.map(({ name }) => mockPaper(name))
      const kept = mockGroup.files.filter(({ id }) => !filesIdToRemove.includes(id))
      if (line !== 'lost') mockGroup = { ...mockGroup, ...texts, files: [...kept, ...added] }
      if (line !== 'good') throw mockSilence()
    },
  }),
}))
/**
 * The first added paper gets id 11, clear of the ids 1 and 2 that the tests hand out themselves.
 */
let lastId = 10
const mockPaper = (name: string) => paper(++lastId, name)
const mockSilence = () => new HttpError(NETWORK_ERROR, { method: 'POST', url: '/graphql', session: 0 })

beforeEach(() => {
  mockLeave.mockClear()
  mockGroup = {
    id: 3,
    name: 'Fair',
    description: null,
    files: [paper(1, 'Old.png')],
  } as unknown as ExpenseGroup
})

async function open() {
  const draft = new GroupDraft(mockGroup)
  const { result } = await renderHook(() => useSubmit(draft, mockGroup))
  return { draft, press: () => act(async () => result.current.submit()) }
}

const namesOf = ({ files }: ExpenseGroup) => files.map(({ filename }) => filename)

test.each<[string, typeof mockLine]>([
  ['at once', ['good']],
  ['after a request that never arrived', ['lost']],
  ['after three that never arrived', ['lost', 'lost', 'lost']],
  ['after one that arrived unheard', ['unheard']],
])('what somebody has done to a group is there %s, and so is what others have', async (_when, line) => {
  // Copied, because the mocked update shifts entries off the list.
  mockLine = [...line]
  const { draft, press } = await open()
  draft.set({ name: 'Fair in Bilbao' })
  draft.removeFile(paper(1, 'Old.png'))
  draft.files.add([map])
  // Somebody else writes after the draft was made, so the draft learns of it only by asking again.
  mockGroup = { ...mockGroup, description: 'With Marta', files: [...mockGroup.files, paper(2, 'Theirs.png')] }
  // Pressing stops as soon as the screen was left; a further save is not part of the case.
  for (let presses = 0; presses < 4 && mockLeave.mock.calls.length === 0; presses += 1) await press()
  expect(mockGroup).toMatchObject({ name: 'Fair in Bilbao', description: 'With Marta' })
  // Old.png (1) was removed, Theirs.png (2) is kept and Map.png is added behind it. It must be
  // there once, even if an unheard request had already stored it.
  expect(namesOf(mockGroup)).toEqual(['Theirs.png', 'Map.png'])
})

test('a group whose latest state can’t be had is not saved over what others have written', async () => {
  const { draft, press } = await open()
  draft.set({ name: 'Fair in Bilbao' })
  mockQuestion.mockRejectedValueOnce(mockSilence())
  await press()
  // The question failed before any update, so the platform still has the old name and nobody left
  // the screen.
  expect([mockGroup.name, mockLeave.mock.calls]).toEqual(['Fair', []])
  expect(draft.name).toBe('Fair in Bilbao')
})
