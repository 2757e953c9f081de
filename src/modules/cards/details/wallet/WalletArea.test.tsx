/*
 * Checks what WalletArea shows for each answer of the wallet and what it does when an attempt
 * ends. The wallet, the toast, the rights and the GraphQL client are mocked, while
 * AddToWalletButton, createCardKey and the wallet rules run as they are. An answer therefore
 * travels the real way: canAddCard resolves, the button asks mutate for a key, and only then the
 * mocked button appears. Pressing that one hands mockResult to the real handler.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text as MockText } from 'react-native'

import { graphqlClient } from '@/data/graphql'
import { cardWallet, type WalletAnswer, type WalletResult } from '@/platform/cardWallet'

import type { CompanyCard } from '../../records/cards'
import { WalletArea } from './WalletArea'

/**
 * Jest lifts the jest.mock calls above the imports and lets their factories use outer variables
 * only when the names begin with "mock". This one is read when useToast runs, by which time it has
 * its value.
 */
const mockToast = jest.fn()
jest.mock('@/orlim/organisms/ToastProvider', () => ({ useToast: () => mockToast }))
jest.mock('@/data/graphql', () => ({ graphqlClient: { mutate: jest.fn() } }))
jest.mock('@/data/rights', () => ({ hasFeature: () => false }))

/**
 * Read at the moment of the press, so that a test can change the outcome between two presses of
 * the same button.
 */
let mockResult: WalletResult = {}
jest.mock('@/platform/cardWallet', () => ({
  cardWallet: {
    canAddCard: jest.fn(),
    findImage: () => ({ uri: '', width: 2, height: 1 }),
    Button: ({
      token,
      onComplete,
    }: {
      token?: { id: string }
      onComplete: (result: WalletResult) => void
    }) => <MockText onPress={() => onComplete(mockResult)}>{`Add ${token?.id ?? 'a new card'}`}</MockText>,
  },
}))

const canAddCard = jest.mocked(cardWallet.canAddCard)
const mutate = jest.mocked(graphqlClient.mutate)

const show = (card: Partial<CompanyCard> = {}) =>
  render(<WalletArea card={{ id: 3, last4: '0077', googlePayEnabled: true, ...card } as CompanyCard} />)

/**
 * An answer about a card that the wallet already has; the token's status alone decides what is
 * shown.
 */
const known = (status: string): WalletAnswer => ({
  canAddCard: false,
  details: { status: 'CARD_ALREADY_EXISTS', token: { id: 'token 7', status } },
})
const ADDED = 'Added to Google Pay'

// Clearing forgets the calls but keeps implementations, so each test still sets the answers of
// canAddCard that it relies on. The key is the same everywhere, hence set here.
beforeEach(() => {
  jest.clearAllMocks()
  const cardEphemeralKey = { id: 'key', secret: 'secret' }
  const data = { bankingMutations: { createBankingCardEphemeralKey: { cardEphemeralKey } } }
  mutate.mockResolvedValue({ data })
})

test.each<[string, WalletAnswer | Error, string | undefined]>([
  ['may be added', { canAddCard: true }, 'Add a new card'],
  ['still has to be confirmed', known('TOKEN_STATE_NEEDS_IDENTITY_VERIFICATION'), 'Add token 7'],
  ['is there', known('TOKEN_STATE_ACTIVE'), ADDED],
  ['is suspended', known('TOKEN_STATE_SUSPENDED'), undefined],
  ['may not be added', { canAddCard: false, details: { status: 'UNSUPPORTED_DEVICE' } }, undefined],
  ['can’t be asked about', new Error('no wallet'), undefined],
])('a card that %s', async (_case, answer, text) => {
  if (answer instanceof Error) canAddCard.mockRejectedValue(answer)
  else canAddCard.mockResolvedValue(answer)
  // The button needs two answers in a row, the wallet's and then the key. The empty act lets
  // pending promises settle; without it the cases that expect nothing could pass before the answer
  // is in.
  await show()
  await act(async () => {})
  if (text) expect(screen.getByText(text)).toBeOnTheScreen()
  else expect(screen.toJSON()).toBeNull()
})

test('the wallet is not asked about a card that the company withholds, nor about one without a number', async () => {
  await show({ googlePayEnabled: false })
  await show({ last4: null })
  expect(canAddCard).not.toHaveBeenCalled()
})

test('an attempt that is given up says nothing, one that fails says why, and one that succeeds asks anew', async () => {
  // The first answer is for the mounting, the second for the question that follows a success.
  canAddCard.mockResolvedValueOnce({ canAddCard: true }).mockResolvedValueOnce(known('TOKEN_STATE_ACTIVE'))
  await show()
  const press = async (error: WalletResult['error']) => {
    mockResult = { error }
    await fireEvent.press(await screen.findByText('Add a new card'))
  }
  await press({ code: 'Canceled', message: '' })
  expect(mockToast).not.toHaveBeenCalled()
  await press({ code: 'Failed', message: 'No line' })
  expect(mockToast).toHaveBeenCalledWith('{"code":"Failed","message":"No line"}', 'error')

  // No error means success, so the button gives way to the text of the second answer.
  await press(null)
  expect(await screen.findByText(ADDED)).toBeOnTheScreen()
  expect(screen.queryByText('Add a new card')).toBeNull()
  // One key for the one showing of the button, kept nowhere.
  expect(mutate.mock.calls).toEqual([
    [expect.objectContaining({ variables: { cardId: '3' }, fetchPolicy: 'no-cache' })],
  ])
})
