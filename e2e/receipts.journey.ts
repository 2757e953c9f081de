/*
 * Follows receipts into expenses: picked as a file or taken as a picture, read by the platform,
 * merged with what was typed by hand, then saved or sent. The steps on the form come from
 * expenseFormOf, and form.read fetches the stored expenses of a vendor to compare them with the
 * screen. Several walks hold back, delay or lose the answer to a receipt, so that something else
 * happens before it arrives. The listeners and faults for that have to be in place before the
 * receipt is picked.
 */
import { signIn as callAs } from '~/sandbox/testClient'
import { journey, type JourneyOptions } from './harness'
import { expenseFormOf } from './harness/expenseForm'
import { pressOnSheet } from './harness/sheets'
import { until } from './harness/until'

/**
 * A fixed day, on which the signing further down builds: it moves the platform's clock on from
 * 10:00.
 */
const IN_MAY: JourneyOptions = { now: new Date('2026-05-20T10:00:00Z') }

const BAKERY = 'Panadería Central'

journey(
  'a photo becomes an expense, which is corrected until it keeps to the policy, loses a wrong paper and is sent',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    const { button, onSheet } = form
    await form.openExpenses('spender')
    await form.addExpense()
    await form.pickReceipt('Lunch.png')
    await form.isRead()
    expect(await page.getByLabel('Vendor name').inputValue()).toBe(BAKERY)

    await page.getByText('Out of policy').waitFor()
    await button('Next').click()
    // The receipt comes to 42.35 and the sheet says 12.35 too much, which puts the limit at 30.00.
    // The 29.90 typed below is within it.
    await pressOnSheet(onSheet('Out of policy'))
    await page.getByText('Overspent: €12.35').waitFor()
    await button('Close').last().click()
    await form.write('Doc. total amount', '29,90')
    await form.write('Taxable amount', '24,71')
    await page.getByText('Within policy').waitFor()

    await button('Add document').click()
    // A second paper is added and taken away again before sending. It must leave no trace in the
    // files of the expense.
    await form.pickReceipt('Holiday.png')
    await form.removeReceipt('Holiday.png')

    await form.send()
    await button(/^Panadería Central Pending €29.9/).waitFor()
    // Lists have to agree in length here, so a second expense of this vendor or a second file
    // would fail as well.
    expect(await form.read('spender', BAKERY)).toMatchObject([
      { status: 'pending', amount: 2990, files: [{ filename: expect.stringContaining('Lunch.png') }] },
    ])
    // The second paper went to the expense that was there already and didn't create another one.
    expect(await platform.requests('POST /expenses/expensables/create_from_document')).toHaveLength(1)
  },
  IN_MAY,
)

journey(
  'what was typed outlives a receipt that is lost on the way, can’t be read, or says something else',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    const { button } = form
    await form.openExpenses('spender')
    await form.addByHand()
    await form.write('Vendor name', 'Mesón Zamora')
    // Set before the receipt is picked. Although the first answer never arrives, the walk must end
    // with one expense for this vendor and one file on it.
    await platform.loseAnswer('POST /expenses/expensables/create_from_document')
    await button('Add document').click()
    await form.pickReceipt('Lunch.png')
    await form.isRead()
    await button(/Lunch\.png/).waitFor()
    await form.save()
    await button(/^Mesón Zamora Draft €42.35/).waitFor()
    // The vendor was typed and stays, though the receipt names another one. The amount was left
    // empty and is filled from the receipt, with 42.35 stored as 4235.
    expect(await form.read('spender', 'Mesón Zamora')).toMatchObject([
      { amount: 4235, files: [{ filename: expect.stringContaining('Lunch.png') }] },
    ])

    await button(/^Expense Draft €18.9/).click()
    await form.declineReceipt()
    await form.write('Vendor name', 'Bar Sol')
    // Tells the harness beforehand that a refusal belongs to this walk.
    platform.expectRefusal('/expenses/expensables/')
    await button('Add document').click()
    await form.pickReceipt('Unreadable.png')
    await form.toast('The uploaded document could not be read.')
    await form.removeReceipt('Unreadable.png')
    await button('Add document').click()
    await form.pickReceipt('Lunch.png')
    // Waits for a value that comes from the receipt itself. The field may not be there yet, so a
    // try that fails within its second counts as empty and the next one follows.
    await until(page, 'the receipt has been read', async () => {
      const field = page.getByLabel('Tax identification number').last()
      return (await field.inputValue({ timeout: 1000 }).catch(() => '')) === 'B12345678'
    })
    await form.save()
    await button(/^Bar Sol Draft €18.9/).waitFor()
    // The draft's own 18.90 outlasts the 42.35 on the receipt, and the typed vendor stays too.
    // What the expense lacked, the tax number, is taken over.
    expect(await form.read('spender', 'Bar Sol')).toMatchObject([
      {
        amount: 1890,
        merchant_tin: 'B12345678',
        files: [{ filename: expect.stringContaining('Lunch.png') }],
      },
    ])
  },
  IN_MAY,
)

journey(
  'the first receipt saves what somebody has written, whether they go back at once or see it read',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    const { button } = form
    await form.openExpenses('spender')
    await page.getByRole('tab', { name: /^Groups/ }).click()
    await button(/^Christmas dinner/).click()
    const total = page.getByText('Total', { exact: true }).locator('..')
    // The first round goes back as soon as the platform has answered, the second waits until the
    // form has taken the receipt in. Both add 60.50 to the group, so its total goes from 60.5 to
    // 121.
    for (const [vendor, sum] of [
      ['Bar Sol', '€60.5'],
      ['Bar Luna', '€121'],
    ] as const) {
      await form.addByHand()
      await form.write('Vendor name', vendor)
      await form.write('Doc. total amount', '60,50')
      await button('Add document').click()
      // Listens before the receipt is picked, as a quick answer could otherwise be over before
      // anybody waits for it.
      const answer = page.waitForResponse(/create_from_document/)
      await form.pickReceipt('Lunch.png')
      await answer
      if (vendor === 'Bar Luna') {
        await form.isRead()
        expect(await page.getByLabel('Doc. total amount').inputValue()).toBe('60,50')
      }
      await button('Back').click()
      await button(new RegExp(`^${vendor} Draft €60.5`)).waitFor()
      await total.getByText(sum).waitFor()
      // One expense and not two: the receipt and the saving on the way back have to end up in the
      // same one.
      expect(await form.read('spender', vendor)).toMatchObject([{ amount: 6050 }])
    }

    // Nobody can read this one, and they have gone back by then.
    platform.expectRefusal('/expenses/expensables/')
    // Two seconds are enough to press "Back" before the refusal arrives. The typed expense has to
    // be kept all the same.
    await platform.next({ path: '/expenses/expensables/create_from_document', delay: 2000 })
    await form.addByHand()
    await form.write('Vendor name', 'Bar Mar')
    await form.write('Doc. total amount', '60,50')
    await button('Add document').click()
    await form.pickReceipt('Unreadable.png')
    await button('Back').click()
    await button(/^Bar Mar Draft €60.5/).waitFor()
    // 121 and another 60.50: the expense whose receipt was refused counts in the group like the
    // others.
    await total.getByText('€181.5').waitFor()
  },
  IN_MAY,
)

journey(
  'a receipt that a gateway gives up on while the platform reads it makes one expense',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    const { button } = form
    await form.openExpenses('spender')
    await form.addByHand()
    await form.write('Vendor name', 'Bar Sol')
    await form.write('Doc. total amount', '60,50')
    // The platform gets the receipt and keeps its answer back until clearNext below.
    await platform.keepSilent('POST /expenses/expensables/create_from_document')
    // Stands in for the gateway. A receipt is still passed on to the platform, with the signal
    // taken off so that the page can't call it back, while the page itself gets an empty 504 after
    // the given time. Other requests go through as they are. The time is handed in as an argument
    // because the function runs in the page and can't see variables from here.
    await page.evaluate(time => {
      const { fetch: ask, Response: Answer } = window
      window.fetch = (input, options) => {
        if (!String(input).endsWith('create_from_document')) return ask(input, options)
        void ask(input, { ...options, signal: null })
        return new Promise(resolve => setTimeout(resolve, time, new Answer('', { status: 504 })))
      }
    }, 60_000)
    await button('Add document').click()
    // The clock may be moved once the request is out, because the timer of the 504 starts with it.
    // Moved earlier, the minute would pass before there is a timer to run off.
    const sent = page.waitForRequest(/create_from_document/)
    await form.pickReceipt('Lunch.png')
    await button('Back').click()
    await page.getByRole('tab', { name: /^Groups/ }).waitFor()
    await sent
    await page.clock.fastForward(60_000)
    await form.toast('Something that you have just changed is not saved yet. Try again in a moment.')
    // Now the platform finishes the reading that the page has already given up on.
    await platform.clearNext()
    await until(
      page,
      'the receipt has been read',
      async () => (await form.read('spender', BAKERY)).length > 0,
    )
    // The expense exists under the vendor that the receipt names. A second one under the typed
    // name would mean that the page had made its own besides.
    expect(await form.read('spender', 'Bar Sol')).toEqual([])
  },
  IN_MAY,
)

journey(
  'an expense stays in the group that a colleague has moved it to while its receipt was read',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    const { button } = form
    // Opens a draft by the beginning of its button's name, which is the vendor once there is one:
    // 'Expense' turns into 'Bar Luna' after the first save.
    const openDraft = async (name: string) => {
      await button(new RegExp(`^${name} Draft`)).click()
      await form.declineReceipt()
    }
    await form.openExpenses('spender')
    await page.getByRole('tab', { name: /^Groups/ }).click()
    await button(/^Trade fair/).click()
    await openDraft('Expense')
    await form.write('Vendor name', 'Bar Luna')
    await button('Save').click()
    await openDraft('Bar Luna')
    await form.write('Doc. total amount', '60,50')
    // Both are read from the platform: the id goes into the path that is held back, and the
    // hotel's group is where the colleague moves the expense.
    const [expense] = await form.read('spender', 'Bar Luna')
    const [hotel] = await form.read('spender', 'Hotel Doña Urraca')
    await platform.keepSilent(`POST /expenses/expensables/${expense?.id}/update_from_document`)
    await button('Add document').click()
    await form.pickReceipt('Lunch.png')
    // A second client under the same account plays the colleague. It moves the expense while the
    // answer to the receipt is held back, so the open form still knows the old group.
    const colleague = await callAs(platform.url, 'spender')
    const move = { ids: [expense?.id], group_id: hotel?.group_id }
    await colleague.post('/expenses/expensables/bulk_add_to_group', move)
    // Waits for the form's own save, and is set up before the answer is let go, since that answer
    // sets the save off.
    const saved = page.waitForResponse(answer => answer.request().method() === 'PUT')
    await platform.clearNext()
    await saved
    // The save carries the typed amount but must not put the expense back into the group that the
    // form was opened from.
    expect(await form.read('spender', 'Bar Luna')).toMatchObject([{ amount: 6050, group_id: move.group_id }])
  },
  IN_MAY,
)

journey(
  'what was to be paid back before anybody knew the amount is paid back at the rate of the receipt',
  async walk => {
    const { page } = walk
    const form = expenseFormOf(walk)
    const { button } = form
    await form.openExpenses('spender')
    await form.addByHand()
    await form.write('Vendor name', 'Sakura')
    // Chosen while there is no amount, so there is nothing yet to work out a reimbursement from.
    await form.choose('Payment', 'To be reimbursed')
    await form.save()
    await button(/^Sakura Draft/).click()
    await form.pickReceipt('Sushi JPY 5000.png')
    await form.isRead()
    // The converted amount may come later than the reading, so isRead isn't enough. Saving earlier
    // could store the expense without it.
    await until(page, 'the rate of the day is known', async () => {
      const field = page.getByLabel('Reimbursable amount')
      return (await field.inputValue({ timeout: 1000 }).catch(() => '')) === '30.37'
    })
    await form.save()
    await button(/^Sakura Draft/).waitFor()
    // Amounts are stored in hundredths, for yen as well: 5000 becomes 500000 and 30.37 becomes
    // 3037.
    expect(await form.read('spender', 'Sakura')).toMatchObject([
      { amount: 500_000, currency: 'JPY', reimbursable_amount: 3037, reimbursable_currency: 'EUR' },
    ])
  },
  IN_MAY,
)

journey(
  'a scanned receipt is signed at once or later, and its paper can go',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    const { button } = form
    await form.openExpenses('spender')
    await form.addExpense()
    // The document is there, and the expense too; only that one belongs to the other isn't said yet.
    await platform.next({ path: '/expenses/expensables/*', method: 'PUT', status: 500 })
    await form.pickReceipt('Scan.png', 'Take a picture')
    await form.toast('An error has occurred')
    await form.isRead()
    await button(/Signed document\.pdf/).waitFor()
    await form.write('Vendor name', 'Signed at once')
    await form.send()
    await button(/^Signed at once Pending/).waitFor()
    // A signed receipt is held as signed_document, and the list of plain files stays empty.
    expect(await form.read('spender', 'Signed at once')).toMatchObject([
      { files: [], signed_document: { file: { content_type: 'application/pdf' } } },
    ])

    await form.addExpense()
    await form.pickReceipt('Later.png', 'Take a picture')
    await form.isRead()
    await page.getByText('We are processing the document. This can take a few minutes.').waitFor()
    await form.write('Vendor name', 'Signed later')
    await form.save()
    // Half an hour passes for the platform between saving and opening the draft. The signed
    // document is there by then, as the next step removes it.
    await platform.setClock(new Date('2026-05-20T10:30:00Z'))
    await button(/^Signed later Draft/).click()
    await form.removeReceipt('Signed document.pdf')
    await button('Add document').click()
    await form.pickReceipt('Sharper.png', 'Take a picture')
    await form.isRead()
    await button(/Signed document\.pdf/).waitFor()
    await form.write('Vendor name', 'Signed anew')
    await form.save()
    await button(/^Signed anew Draft/).waitFor()
    // The original behind the new signature must be the second picture, so nothing of 'Later.png'
    // is left.
    expect(await form.read('spender', 'Signed anew')).toMatchObject([
      {
        files: [],
        signed_document: { original_files: [{ filename: expect.stringContaining('Sharper.png') }] },
      },
    ])
  },
  {
    ...IN_MAY,
    device: { permissions: { camera: 'granted', location: 'undetermined', notifications: 'granted' } },
  },
)
