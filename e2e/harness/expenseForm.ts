import { signIn as callAs } from '~/sandbox/testClient'
import type { Journey } from './index'
import { leaveSheets, pressOnSheet, sheetButton } from './sheets'

const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

interface Stored {
  id: number
  user_merchant: string | null
  group_id: number | null
  files: { filename: string }[]
}

/** What somebody does in the form for an expense. */
export const expenseFormOf = ({ page, platform, signIn, open }: Journey) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name })
  const onSheet = (name: string) => sheetButton(page, name)
  const addExpense = async () => {
    await button(/^Add( expense)?$/).click()
    await pressOnSheet(onSheet('Regular expense'))
    // Until this sheet has gone, `leaveSheets` would take it for one of the form's, and go back once too often.
    await onSheet('Regular expense').waitFor({ state: 'detached' })
  }
  /** The form of an expense without a receipt begins with asking for one. */
  const declineReceipt = async () => {
    await onSheet('Take a picture').waitFor()
    await leaveSheets(page)
  }
  return {
    button,
    onSheet,
    async openExpenses(person: string) {
      await open('/expenses')
      await signIn(person)
    },
    addExpense,
    declineReceipt,
    /** Leaves the new form open, without a receipt. */
    async addByHand() {
      await addExpense()
      await declineReceipt()
    },
    /** A new form begins with asking for the receipt. What the platform makes of one, its name says. */
    async pickReceipt(name: string, source = 'Select existing picture') {
      const [chooser] = await Promise.all([page.waitForEvent('filechooser'), pressOnSheet(onSheet(source))])
      await chooser.setFiles({ name, mimeType: 'image/png', buffer: PIXEL })
    },
    async removeReceipt(name: string) {
      const receipt = button(name)
      await receipt.click()
      await page.getByRole('heading', { name: 'Document detail' }).waitFor() // the form has a "Delete" of its own
      await button('Delete').click()
      await receipt.waitFor({ state: 'detached' })
    },
    /** Where what was read can be seen and corrected. */
    isRead: () => page.getByRole('heading', { name: 'Expense details' }).waitFor(),
    async choose(field: string, choice: string) {
      await button(new RegExp(`^${field}( \\*)?, |^${field}( \\*)?$`)).click()
      await pressOnSheet(onSheet(choice))
      await button(new RegExp(`^${field}( \\*)?, ${choice}$`)).waitFor()
    },
    async chooseToday() {
      await button(/^Document date/).click()
      await onSheet('Choose').click()
      await button(/^Document date.*, May 20, 2026$/).waitFor()
    },
    async chooseDay(day: string) {
      await button(/^Document date/).click()
      await page.getByTestId('datePicker').getByLabel('Document date').last().fill(day)
      await onSheet('Choose').click()
    },
    write: (field: string, text: string) => page.getByLabel(field).fill(text),
    /** As a draft. */
    async save() {
      await button('Next').click()
      await pressOnSheet(onSheet('Save'))
    },
    async send() {
      await button('Next').click()
      await pressOnSheet(onSheet('Send for approval'))
    },
    toast: (text: string) => page.getByRole('alert').getByText(text).waitFor(),
    /** All that the platform has under a vendor's name. */
    async read(person: string, merchant: string): Promise<Stored[]> {
      const client = await callAs(platform.url, person)
      const { body } = await client.get(
        '/expenses/expensables?include_manual_drafts=true&include_grouped=true&include_attachments=true',
      )
      return body.filter(({ user_merchant }: Stored) => user_merchant === merchant)
    },
  }
}
