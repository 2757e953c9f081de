/*
 * Tests the approval form through what it sends and what its field shows. `open` draws it with a
 * given answer to both decisions and records each handler call in order, so the tests can compare
 * the whole sequence. The cases are a refused decision, one that never ends and one that throws.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'

import { initializeI18n } from '@/core/i18n'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'

import { ApprovalFlowForm } from './ApprovalFlowForm'
import { reasonDrafts } from './reasonDrafts'

beforeAll(() => initializeI18n())
// Drafts outlive the form, so without this one test's words would turn up in the next.
beforeEach(() => reasonDrafts().reset())

async function open(answer: () => Promise<boolean>) {
  const sent: unknown[][] = []
  const draw = () =>
    render(
      <ToastProvider>
        <ApprovalFlowForm
          swapShiftId={7}
          onApproveFlow={() => {
            sent.push(['approve'])
            return answer()
          }}
          onRejectFlow={reason => {
            sent.push(['reject', reason])
            return answer()
          }}
          onUpdateReason={reason => void sent.push(['reason', reason])}
        />
      </ToastProvider>,
    )
  const sheet = await draw()
  // A fresh form has no state of its own left: what it still shows must come from the drafts.
  const reopen = async () => {
    await sheet.unmount()
    await draw()
  }
  // The async `act` lets the promises that a press starts settle before the test goes on.
  const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })))
  return { sent, press, reopen }
}

test('a refusal takes the reason along, which stays until it has gone through', async () => {
  // The first decision does not go through, the later ones do.
  const answer = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true)
  const { sent, press, reopen } = await open(answer)
  await fireEvent.changeText(screen.getByLabelText('Reason'), '  We are too few  ')
  await press('Reject')
  await reopen()
  expect(screen.getByLabelText('Reason')).toHaveProp('value', '  We are too few  ')
  await press('Reject')
  // The spaces are trimmed only in what is sent; the field keeps them as typed.
  const refusal = [
    ['reject', 'We are too few'],
    ['reason', 'We are too few'],
  ]
  expect(sent).toEqual([...refusal, ...refusal])
  expect(screen.getByLabelText('Reason')).toHaveProp('value', '')
})

test('the reason doesn’t wait for the decision, and a second press decides nothing meanwhile', async () => {
  // This promise never settles, so the first decision is still under way at the second press.
  const { sent, press } = await open(() => new Promise(() => {}))
  await press('Approve')
  await press('Approve')
  expect(sent).toEqual([['approve'], ['reason', '']])
})

test('a decision that fails at once keeps its reason back', async () => {
  // Thrown before any promise exists, so 'approve' is recorded but the reason is never reached.
  const { sent, press } = await open(() => {
    throw new Error()
  })
  await press('Approve')
  expect(sent).toEqual([['approve']])
  expect(screen.getByText('An error has occurred')).toBeOnTheScreen()
})
