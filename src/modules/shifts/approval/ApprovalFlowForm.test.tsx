import { act, fireEvent, render, screen } from '@testing-library/react-native'

import { initializeI18n } from '@/core/i18n'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'

import { ApprovalFlowForm } from './ApprovalFlowForm'

beforeAll(() => initializeI18n())

async function open(handlers: { onApproveFlow?: () => unknown }) {
  const sent: unknown[][] = []
  await render(
    <ToastProvider>
      <ApprovalFlowForm
        onApproveFlow={() => {
          sent.push(['approve'])
          return handlers.onApproveFlow?.()
        }}
        onRejectFlow={reason => void sent.push(['reject', reason])}
        onUpdateReason={reason => void sent.push(['reason', reason])}
      />
    </ToastProvider>,
  )
  const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })))
  return { sent, press }
}

test('a refusal takes the reason along, without the blanks around it', async () => {
  const { sent, press } = await open({})
  await fireEvent.changeText(screen.getByLabelText('Reason'), '  We are too few  ')
  await press('Reject')
  expect(sent).toEqual([
    ['reject', 'We are too few'],
    ['reason', 'We are too few'],
  ])
  expect(screen.getByLabelText('Reason')).toHaveProp('value', '  We are too few  ')
})

test('the reason doesn’t wait for the decision, and a second press decides nothing meanwhile', async () => {
  const { sent, press } = await open({ onApproveFlow: () => new Promise(() => {}) })
  await press('Approve')
  await press('Approve')
  expect(sent).toEqual([['approve'], ['reason', '']])
})

test('a decision that fails at once keeps its reason back', async () => {
  const { sent, press } = await open({
    onApproveFlow: () => {
      throw new Error()
    },
  })
  await press('Approve')
  expect(sent).toEqual([['approve']])
  expect(screen.getByText('An error has occurred')).toBeOnTheScreen()
})
