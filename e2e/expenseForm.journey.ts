/*
 * Fills in, saves and sends expenses through the app's form, and then checks what was stored.
 * `expenseFormOf` supplies the steps on the screen, and its `read` fetches a person's expenses by
 * vendor name. Many journeys disturb the exchange first: an answer is lost, refused or held, or a
 * second session changes the same expense or group meanwhile. Such a disturbance has to be set up
 * before the press that it is meant for. Amounts are typed as people write them and stored in
 * hundredths, so `12,50` is read back as 1250.
 */
import type { Route } from 'playwright-core'
import { DeleteGroupDocument } from '@/data/graphql/generated/operations/DeleteGroup'
import { GetGroupsDocument } from '@/data/graphql/generated/operations/GetGroups'
import { SendGroupForApprovalDocument } from '@/data/graphql/generated/operations/SendGroupForApproval'
import { signIn as callAs } from '~/sandbox/testClient'
import { journey, type JourneyOptions } from './harness'
import { expenseFormOf } from './harness/expenseForm'
import { hasComeToRest, pressOnSheet } from './harness/sheets'
import { drag } from './harness/touch'
import { until } from './harness/until'

/**
 * A fixed day keeps “today” and the month that the lists open on the same in each run.
 */
const IN_MAY: JourneyOptions = { now: new Date('2026-05-20T10:00:00Z') }

journey(
  'a lunch is written down with its receipt and sent once, over gaps, a refusal and a lost answer',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    const { button } = form
    await form.openExpenses('spender')
    await form.addExpense()
    await form.pickReceipt('Blank lunch.png')
    await page.getByText('Blank lunch.png').waitFor()
    await form.write('Vendor name', 'Mesón Zamora')

    // Receipt and vendor are given by now, but category, amount and date are not, so this attempt
    // has to stop at the form.
    await form.send()
    await form.toast('Please fill in all the required fields')
    await page.getByText('This field cannot be empty').first().waitFor()
    await button(/^Category/).click()
    await hasComeToRest(page.getByRole('dialog'))
    // Pulls the sheet up by 300 pixels. It is awaited at rest before and after, because a drag or
    // a key that meets a moving sheet could miss it.
    await drag(page, [200, 700], [200, 400])
    await hasComeToRest(page.getByRole('dialog')) // at its upper height
    await page.keyboard.press('Escape')
    await form.choose('Category', 'Meals')
    await form.write('Doc. total amount', '12,50')
    await form.chooseToday()
    expect(await page.getByText('This field cannot be empty').count()).toBe(0)

    const path = '/expenses/expensables/ready_to_review'
    // The refusal is used up by the next attempt. The vendor and the receipt must outlast it, so
    // that nothing has to be entered again.
    await platform.next({ path, status: 422, body: { errors: { amount: ['is too much'] } } })
    await form.send()
    await form.toast('An error has occurred')
    expect(await page.getByLabel('Vendor name').inputValue()).toBe('Mesón Zamora')
    await page.getByText('Blank lunch.png').waitFor()

    // The platform stores the expense but the app never hears of it, so it has to find out for
    // itself.
    await platform.loseAnswer(`POST ${path}`)
    await form.send()
    await button(/^Mesón Zamora Pending €12.5/).waitFor()
    // `toMatchObject` compares the length of an array as well, so a second copy of the lunch would
    // fail here.
    expect(await form.read('spender', 'Mesón Zamora')).toMatchObject([
      {
        status: 'pending',
        amount: 1250,
        category: 'meals',
        files: [{ filename: expect.stringContaining('Blank lunch.png') }],
      },
    ])
  },
  IN_MAY,
)

// Two lost answers: after the first the app can look the expense up and carry on, while after the
// second looking it up fails as well.
journey(
  'an expense whose answer is lost stands in its month, and one that nobody can tell of is written once',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    const { button } = form
    await form.openExpenses('spender')
    platform.expectRefusal('/expenses/expensables')
    await form.addExpense()
    await form.pickReceipt('Unreadable.png') // so that it goes with the expense
    await form.toast('An error has occurred')
    await form.write('Vendor name', 'Mesón Zamora')
    await form.chooseToday()
    await platform.loseAnswer('POST /expenses/expensables')
    await form.save()
    await button(/^Mesón Zamora Draft/).waitFor()
    expect(await page.getByRole('alert').count()).toBe(0) // the receipt is saved by now, too
    expect(await form.read('spender', 'Mesón Zamora')).toMatchObject([
      { files: [{ filename: expect.stringContaining('Unreadable.png') }] },
    ])

    await form.addByHand()
    await form.write('Vendor name', 'Bar Sol')
    await form.chooseToday()
    await platform.loseAnswer('POST /expenses/expensables')
    // With the answer lost and two reads failing, the app can't tell whether the expense was
    // stored. It has to say so, and the month must offer another try instead of a list without the
    // expense.
    await platform.next({ path: '/expenses/expensables', method: 'GET', status: 500, times: 2 })
    await form.save()
    await form.toast('An error has occurred')
    await button('Back').click() // whoever missed it in the month now would write it again
    await button('Try again').click()
    await button(/^Bar Sol Draft/).waitFor()
    // One entry shows that the expense wasn't sent a second time when the list was read again.
    expect(await form.read('spender', 'Bar Sol')).toHaveLength(1)
  },
  IN_MAY,
)

journey(
  'an amount that was corrected after the first one had arrived unheard is saved, or people see what stands',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    const { button } = form
    // Leaves an expense that the platform has stored at 12,50 without the app knowing, and then
    // sends it again at 99. What comes of the second attempt depends on whether the person may
    // still change a pending expense, which the callers check.
    const writeLunch = async (merchant: string, owner?: string) => {
      await form.addExpense()
      await form.pickReceipt('Blank lunch.png')
      await page.getByText('Blank lunch.png').waitFor()
      // Without an owner the step is skipped and the expense stays with whoever is signed in.
      if (owner) {
        await button(/^Expense owner/).click()
        await page.getByRole('dialog').getByPlaceholder('Search').fill(owner)
        await pressOnSheet(form.onSheet(owner))
      }
      await form.choose('Category', 'Meals')
      await form.write('Vendor name', merchant)
      await form.write('Doc. total amount', '12,50')
      await form.chooseToday()
      await form.choose('Budget', 'Kitchen')
      await form.choose('Project', 'New shop in La Palma')
      await platform.loseAnswer('POST /expenses/expensables/ready_to_review')
      // The harmless delay of 1 ms takes up the first read, so that the two losses set up next
      // fall on the later ones, with which the app looks for its expense. The order of these two
      // lines matters.
      await platform.next({ path: '/expenses/expensables', method: 'GET', delay: 1 }) // whether others have changed it
      await platform.loseAnswer('GET /expenses/expensables', 2)
      await form.send()
      await form.toast('An error has occurred')
      await form.write('Doc. total amount', '99')
      await form.send()
    }
    // Announced once for both lunches, before either is sent.
    platform.expectRefusal('/expenses/expensables')
    await form.openExpenses('manager')
    const { name } = await platform.person('employee')
    await writeLunch('Bar Sol', name) // who approves may still change it
    await button(/^Bar Sol Pending €99/).waitFor()
    expect(await form.read('employee', 'Bar Sol')).toMatchObject([{ amount: 9900, status: 'pending' }])

    // The manager's own lunch can't be changed once it is pending, so the second amount is lost:
    // the platform keeps 1250 and the app has to say so.
    await writeLunch('Mesón Zamora')
    await form.toast('What you sent first has arrived after all, without your latest changes.')
    await page.getByRole('heading', { name: 'Expense details' }).waitFor()
    await page.getByText('12.5', { exact: true }).waitFor() // it can only be read
    expect(await form.read('manager', 'Mesón Zamora')).toMatchObject([{ amount: 1250 }])
  },
  IN_MAY,
)

// Covers the fields that depend on one another: subcategory on category, payable amount on
// currency and day, tax on its base, subproject on project.
journey(
  'a taxi paid in dollars is charged with its tax to a project and a budget, at the rate of its day',
  async walk => {
    const { page } = walk
    const form = expenseFormOf(walk)
    const { button } = form
    await form.openExpenses('employee')
    await form.addExpense()
    await form.pickReceipt('Blank taxi.png')
    await page.getByText('Blank taxi.png').waitFor()
    await form.choose('Category', 'Travel')
    await form.choose('Subcategory', 'Taxi')
    await form.write('Vendor name', 'Yellow Taxi')
    await form.write('Doc. total amount', '50')
    await form.choose('Payment', 'To be reimbursed')
    await form.choose('Payment method', 'Own card')
    // Choosing what is chosen takes nothing away.
    await form.choose('Category', 'Travel')
    await form.choose('Payment', 'To be reimbursed')
    await form.choose('Doc. currency', 'USD: US dollar')
    await form.chooseToday()
    // The rate isn't there at once, so the amount is polled. 46.11 for 50 dollars means 0.9222
    // euros each.
    await until(page, 'the rate of the day is known', async () => (await amountToBePaid()) === '46.11')
    await form.write('Doc. total amount', '100')
    // Read without waiting: with the rate known, the new amount must follow right away, 100 ×
    // 0.9222 = 92.22.
    expect(await amountToBePaid()).toBe('92.22')

    await form.choose('Document type', 'Invoice') // which asks for a first tax
    await form.write('Taxable amount', '80')
    await form.write('Tax type (%)', '21')
    // The tax is worked out from the two fields above: 80 × 21 / 100 = 16.8.
    expect(await page.getByLabel('Tax amount').inputValue()).toBe('16.8')
    await form.choose('Project', 'Christmas bread')
    await form.choose('Budget', 'Trips')
    // The project needs a subproject, so the first attempt is held back until one is chosen.
    // Choosing the same project again afterwards must not clear it, which `subproject_id` confirms
    // in the stored expense.
    await form.send()
    await page.getByText('Select an option', { exact: true }).waitFor()
    await form.choose('Subproject', 'Recipe')
    await form.choose('Project', 'Christmas bread')
    await form.send()
    await button(/^Yellow Taxi Pending \$100/).waitFor()
    const [taxi] = await form.read('employee', 'Yellow Taxi')
    // The amounts are in hundredths, 92.22 becoming 9222 and 16.8 becoming 1680, while the
    // percentage is stored as a fraction, 0.21 for 21.
    expect(taxi).toMatchObject({
      subcategory: 'taxi',
      payment_method: 'own_card',
      currency: 'USD',
      amount: 10_000,
      reimbursable_currency: 'EUR',
      reimbursable_amount: 9222,
      taxes: [{ base_amount: 8000, percentage: 0.21, amount: 1680 }],
      projects: [{ subproject_id: 1 }],
      budget_id: 2091,
    })

    // Gives an empty text when the field isn't there within a second, so that `until` can ask
    // again instead of the journey failing on the first look. As a function declaration it can be
    // called above its own place.
    async function amountToBePaid() {
      return page
        .getByLabel('Reimbursable amount')
        .inputValue({ timeout: 1000 })
        .catch(() => '')
    }
  },
  IN_MAY,
)

journey(
  'a text that is no number keeps an expense back, until it is corrected or its field is gone',
  async walk => {
    const { page } = walk
    const form = expenseFormOf(walk)
    const { button } = form
    const complaints = page.getByRole('alert').getByText('This field must be a number')
    // `nth` counts from 0, so this waits for the second of the complaints and thereby for both
    // places.
    const isRefused = () => complaints.nth(1).waitFor() // below the field, and for whoever is further down
    await form.openExpenses('spender')
    await button(/^Café Comercial/).click()
    // A comma with digits after it is a valid amount, but `12,-` is not, and must not be cut down
    // to 12.
    await form.write('Doc. total amount', '12,-')
    await button('Next').click()
    await isRefused()
    await form.write('Doc. total amount', '12,50')
    await button('Add tax').click()
    // Two numbers with a space between them must be refused and not joined to 1012.
    await form.write('Taxable amount', '10 12')
    await button('Next').click()
    await isRefused()
    await button('Delete').last().click() // the tax, not the expense
    await page.getByLabel('Taxable amount').waitFor({ state: 'detached' })
    // Once the tax is gone, its unreadable text must no longer hold the expense back. The empty
    // `taxes` below confirms that no trace of it was saved.
    await form.save()
    await button(/^Café Comercial Draft €12.5/).waitFor()
    expect(await form.read('spender', 'Café Comercial')).toMatchObject([{ amount: 1250, taxes: [] }])
  },
  IN_MAY,
)

// Follows the choice of an owner through an empty search, a failing one and a repeated one, and
// then checks that the budget survives a change of day.
journey(
  'a manager writes down a lunch for a colleague',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    await form.openExpenses('manager')
    const { name } = await platform.person('employee')
    await form.addExpense()
    await form.pickReceipt('Blank lunch.png')
    await page.getByText('Blank lunch.png').waitFor()
    await form.button(/^Expense owner/).click()
    const search = page.getByRole('dialog').getByPlaceholder('Search') // too many to scroll through
    await search.fill('Nobody')
    await page.getByText('No employees found.').waitFor()
    // The searches for owners fail from here until `clearNext`; 99 is simply more than are made in
    // between.
    await platform.loseAnswer('Owners', 99)
    await search.fill('elias') // whom the platform finds without his accent
    await form.onSheet('Try again').waitFor()
    // Cleared before the press on “Try again”, or that attempt would be lost like the others.
    await platform.clearNext()
    await pressOnSheet(form.onSheet('Try again'))
    await pressOnSheet(form.onSheet(name))
    await form.button(`Expense owner *, ${name}`).waitFor()
    await form.choose('Category', 'Meals')
    await form.write('Vendor name', 'Mesón Zamora')
    await form.write('Doc. total amount', '12,50')
    await form.chooseToday()
    await form.choose('Budget', 'Kitchen')
    await form.choose('Project', 'New shop in La Palma')
    // The wait is set up before the day changes, and picks the answer by the query's name in the
    // request body. A request without a body counts as an empty text and doesn't match. Only after
    // this answer does the budget's label tell anything.
    const offered = page.waitForResponse(answer => /GetBudgetOptions/.test(answer.request().postData() ?? ''))
    await form.chooseDay('2026-05-05') // the budget is offered on no such day, and stays
    await offered
    // The pattern accepts the label with or without its asterisk, so the check rests on the chosen
    // budget alone.
    await form.button(/^Budget( \*)?, Kitchen$/).waitFor()
    await form.send()
    await form.button(/^Mesón Zamora Pending/).waitFor()
    expect(await form.read('employee', 'Mesón Zamora')).toMatchObject([{ amount: 1250, budget_id: 2092 }])
  },
  IN_MAY,
)

// The expense is looked up on the platform after each move: `group_id` is a number while it is in
// the group and null once it has been taken out.
journey(
  'an expense is made inside a group, and taken out of it again',
  async walk => {
    const { page } = walk
    const form = expenseFormOf(walk)
    const { button, onSheet } = form
    await form.openExpenses('spender')
    await page.getByRole('tab', { name: /^Groups/ }).click()
    await button(/^Christmas dinner/).click()
    await form.addExpense()
    await form.pickReceipt('Blank wine.png')
    await page.getByText('Blank wine.png').waitFor()
    await form.write('Vendor name', 'Bodega Toro')
    await form.write('Doc. total amount', '30')
    await button('Save').click()
    await button(/^Bodega Toro Draft €30/).waitFor()
    const [wine] = await form.read('spender', 'Bodega Toro')
    expect(wine).toMatchObject({ amount: 3000, group_id: expect.any(Number) })

    await button(/^Bodega Toro/).click()
    await button('Remove from group').click()
    await pressOnSheet(onSheet('Remove from group'))
    await page.getByRole('alertdialog').getByRole('button', { name: 'Remove' }).click()
    await form.toast('Expense removed from group successfully')
    await page.getByText('Add a new expense to start').waitFor()
    await button('Back').click()
    // The bracket in the pattern ties it to the tab whose name goes on with one after “Expenses”.
    await page.getByRole('tab', { name: /^Expenses \(/ }).click()
    await button(/^Bodega Toro Draft €30/).waitFor()
    expect(await form.read('spender', 'Bodega Toro')).toMatchObject([{ amount: 3000, group_id: null }])
  },
  IN_MAY,
)

// Holds back the uploads to look at the lists in the meantime, then lets them go and checks that
// the finished expenses take the place of the placeholders.
journey(
  'what is still on its way begins the list that it belongs into, and a group waits for it',
  async walk => {
    const { page } = walk
    const form = expenseFormOf(walk)
    const { button, onSheet } = form
    // Requests parked here stay unanswered until they are continued further down.
    const held: Route[] = []
    let isHeld = true
    // The pattern ends with `$`, so it takes in the two addresses under which an expense is
    // created but not longer ones such as `/ready_to_review`. Reads share the first of these
    // addresses and must pass, or the lists would never load. `void` drops the number that `push`
    // returns.
    await page.route(/\/expenses\/expensables(\/create_from_document)?$/, route =>
      isHeld && route.request().method() === 'POST' ? void held.push(route) : route.continue(),
    )
    const uploading = page.getByRole('main').locator('[aria-busy=true]', { hasText: 'Uploading' })
    const group = button(/^Christmas dinner/)

    await form.openExpenses('spender')
    await button('Add').click()
    await pressOnSheet(onSheet('Mileage expense'))
    await form.write('Total mileage', '251,85')
    await button('Add document').click()
    await form.pickReceipt('Toll.png')
    await page.getByText('Toll.png').waitFor()
    await form.save()
    await button('Back').click()
    // The amount already stands in the list while the expense itself is still held back.
    await uploading.getByText('€65.48').waitFor()
    expect(await uploading.textContent()).toMatch(/^Mileage/)

    await page.getByRole('tab', { name: /^Groups/ }).click()
    await group.click()
    await form.addExpense()
    await form.pickReceipt('Wine.png')
    await button('Back').click()
    await uploading.waitFor()
    expect(await uploading.textContent()).toBe('ExpenseUploading') // nobody knows the amount yet
    // Leaving the group and coming back shows that the placeholder belongs to the app's state and
    // not just to the screen that started the upload.
    await button('Back').click()
    await group.click()
    await uploading.waitFor()
    // As long as an expense is on its way, the group has a disabled button that reads “Uploading”;
    // when all has arrived, “Send for approval” can be pressed.
    expect(await button('Uploading').isDisabled()).toBe(true)

    // The flag has to fall before the held requests are continued, because any upload that follows
    // from them would otherwise be parked as well, with nobody left to release it.
    isHeld = false // the receipt leaves once the photo before it has arrived
    await Promise.all(held.map(route => route.continue()))
    // Neither this name nor this amount was typed here; both come with the platform's answer to
    // the photo.
    await button(/^Panadería Central Draft €42.35/).waitFor()
    expect(await uploading.count()).toBe(0)
    expect(await button('Send for approval').isEnabled()).toBe(true)
    await button('Back').click()
    await page.getByRole('tab', { name: /^Expenses \(/ }).click()
    await button(/^Mileage Draft €65.48/).waitFor()
    expect(await uploading.count()).toBe(0)
  },
  IN_MAY,
)

// The open form still remembers the group that the expense was made in. Neither the refused save
// nor the one after it may put the expense back there.
journey(
  'an expense that somebody else takes out of its group stays out of it, also after a save that has failed',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    await form.openExpenses('spender')
    await page.getByRole('tab', { name: /^Groups/ }).click()
    await form.button(/^Christmas dinner/).click()
    await form.addExpense()
    await form.pickReceipt('Wine.png')
    await form.isRead()
    await form.write('Vendor name', 'Bodega Toro')
    // The new vendor name is only in the form as yet, so the platform still has the expense under
    // the name read from the receipt.
    const [wine] = await form.read('spender', 'Panadería Central')
    expect(wine?.group_id).toEqual(expect.any(Number))
    const colleague = await callAs(platform.url, 'spender')
    await colleague.post('/expenses/expensables/bulk_remove_from_group', { ids: [wine?.id] })

    const path = `/expenses/expensables/${wine?.id}`
    platform.expectRefusal(path)
    // The 422 is for the update of this one expense and is used up by the first save, so the
    // second reaches the platform as usual.
    await platform.next({ path, method: 'PUT', status: 422 })
    await form.button('Save').click()
    await form.toast('An error has occurred')
    await form.button('Save').click()
    // The group is shown as empty, so the app has noticed the removal without being told of it
    // directly.
    await page.getByText('Add a new expense to start').waitFor()
    expect(await form.read('spender', 'Bodega Toro')).toMatchObject([{ group_id: null }])
    await form.button('Back').click()
    await page.getByRole('tab', { name: /^Expenses \(/ }).click()
    await form.button(/^Bodega Toro/).waitFor()
  },
  IN_MAY,
)

// The list is loaded first and the expense deleted behind its back, so the press meets an entry
// that no longer exists.
journey(
  'an expense that was deleted elsewhere leaves the list as soon as somebody wants to open it',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    const expense = form.button(/^Café Comercial/)
    await form.openExpenses('spender')
    await expense.waitFor()
    const [stored] = await form.read('spender', 'Café Comercial')
    await (await callAs(platform.url, 'spender')).delete(`/expenses/expensables/${stored?.id}`)
    await expense.click()
    await form.toast('An error has occurred')
    await expense.waitFor({ state: 'detached' })
    await form.button(/^Add/).waitFor()
    // The details must not have been left open over the list for an expense that can't be shown.
    expect(await page.getByRole('heading', { name: 'Expense details' }).count()).toBe(0)
  },
  IN_MAY,
)

// The month is loaded before the group is opened, so it holds the expense when the link leads to
// it from elsewhere. Deleting it has to reach that list too, not just the screen beneath.
journey(
  'an expense that a link opens over a group leaves its month once it is deleted',
  async walk => {
    const { page } = walk
    const form = expenseFormOf(walk)
    await form.openExpenses('spender')
    const [stored] = await form.read('spender', 'Café Comercial')
    await form.button(/^Café Comercial/).waitFor()
    await page.getByRole('tab', { name: /^Groups/ }).click()
    await form.button(/^Flour suppliers/).click()
    await form.button('Add expense').waitFor()
    await page.evaluate(address => window.__device?.openLink(address), `quorvelle://expenses/${stored?.id}`)
    await page.getByRole('heading', { name: 'Expense details' }).waitFor()
    await form.button('Delete').click()
    // Seeing this button again means that the app has returned to the group over which the link
    // had opened.
    await form.button('Add expense').waitFor()
    await form.button('Back').click()
    await page.getByRole('tab', { name: /^Expenses \(/ }).click()
    // Another expense of the month is awaited first, since a list that is still loading would also
    // count none.
    await form.button(/^Ferrocarriles del Norte/).waitFor()
    expect(await form.button(/^Café Comercial/).count()).toBe(0)
  },
  IN_MAY,
)

// Two people change different fields of one expense at the same time, and sending it must keep
// both sets of changes.
journey(
  'an amount that somebody corrects while the expense is open is handed in as corrected',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    await form.openExpenses('spender')
    await form.button(/^Café Comercial/).click()
    // Typed before the other session writes, so the form is based on the older amount when it is
    // sent.
    await form.write('Description', 'Breakfast with the miller')
    const [stored] = await form.read('spender', 'Café Comercial')
    const approver = await callAs(platform.url, 'manager')
    await approver.patch(`/expenses/expensables/${stored?.id}`, { amount: 8000, document_number: 'F-7' })
    await form.send()
    await form.button(/^Café Comercial Pending €80/).waitFor()
    // Amount and document number come from the approver, the description from the form. Sending
    // the form's old amount along would undo the correction.
    expect(await form.read('spender', 'Café Comercial')).toMatchObject([
      {
        status: 'pending',
        amount: 8000,
        reimbursable_amount: 8000,
        document_number: 'F-7',
        description: 'Breakfast with the miller',
      },
    ])
    expect(await page.getByRole('alert').count()).toBe(0)
  },
  IN_MAY,
)

// The same person hands the expense in from a second session while the form is open, so the later
// save comes too late.
journey(
  'who saves an expense that was handed in meanwhile is told, and sees what stands',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    await form.openExpenses('spender')
    await form.button(/^Café Comercial/).click()
    await form.write('Description', 'Breakfast with the miller')
    const [stored] = await form.read('spender', 'Café Comercial')
    const sameOnAnotherPhone = await callAs(platform.url, 'spender')
    const handedIn = { id: stored?.id, description: 'Breakfast' }
    await sameOnAnotherPhone.post('/expenses/expensables/ready_to_review', handedIn)
    platform.expectRefusal('/expenses/expensables')
    await form.save()
    await form.toast('What you sent first has arrived after all, without your latest changes.')
    // The match is exact because the description typed in the form, “Breakfast with the miller”,
    // contains the stored one. Seeing the short text proves that the form's version was given up.
    await page.getByText('Breakfast', { exact: true }).waitFor()
    expect(await form.button('Next').count()).toBe(0)
  },
  IN_MAY,
)

// The expense is opened while its sending is still unanswered, so the open screen itself has to
// change when the answer comes.
journey(
  'an expense that is opened on its way to the approver can only be read once it is there',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    const { button } = form
    await form.openExpenses('spender')
    await button(/^Café Comercial/).click()
    // Must be set before sending: the unanswered request keeps the entry at “Uploading” for as
    // long as the journey needs to open it.
    await platform.keepSilent('POST /expenses/expensables/ready_to_review')
    await form.send()
    await button('Back').click()
    await button(/^Café Comercial Uploading/).click()
    await page.getByRole('heading', { name: 'Expense details' }).waitFor()
    // Ends the silence. The screen is not opened again, so the report date and the missing “Next”
    // show that it has followed the expense by itself.
    await platform.clearNext()
    await page.getByText('Report date:', { exact: true }).waitFor()
    expect(await button('Next').count()).toBe(0)
  },
  IN_MAY,
)

// The expense belongs to the spender and is reached by link, while the list behind it shows the
// manager's own.
journey(
  'what an approver corrects in a colleague’s expense stays out of the approver’s own',
  async walk => {
    const { page } = walk
    const form = expenseFormOf(walk)
    const [stored] = await form.read('spender', 'Harbor Diner')
    await form.openExpenses('manager')
    await form.button(/^Hotel Miramar/).waitFor() // reported for a colleague
    await page.evaluate(address => window.__device?.openLink(address), `quorvelle://expenses/${stored?.id}`)
    await form.write('Vendor name', 'Harbour Diner')
    await form.save()
    // The list has to be back before its entries are counted, or the absence would prove nothing.
    // The last check then makes sure that the correction did reach the spender's expense.
    await form.button(/^Hotel Miramar/).waitFor()
    expect(await form.button(/^Harbour Diner/).count()).toBe(0)
    expect(await form.read('spender', 'Harbour Diner')).toHaveLength(1)
  },
  IN_MAY,
)

// One journey is registered for each way in which a group can be closed to changes. `as const`
// keeps each row a fixed triple, so the name stays a text and the last item an operation.
for (const [what, name, change] of [
  ['deleted', 'Christmas dinner', DeleteGroupDocument],
  ['sent', 'Flour suppliers in Zamora', SendGroupForApprovalDocument],
] as const) {
  journey(
    `what is written in a group that is ${what} meanwhile is saved alone`,
    async walk => {
      const { page, platform } = walk
      const form = expenseFormOf(walk)
      const { button } = form
      await form.openExpenses('spender')
      await page.getByRole('tab', { name: /^Groups/ }).click()
      // The name goes into the pattern unescaped, which works as long as it contains no characters
      // with a meaning in patterns.
      await button(new RegExp(`^${name}`)).click()
      await form.addByHand()
      await form.write('Vendor name', 'Bodega Toro')
      await form.write('Doc. total amount', '30')

      const colleague = await callAs(platform.url, 'spender')
      // The group's id is looked up by its name, with drafts included so that groups not yet sent
      // are listed as well.
      const { data } = await colleague.graphql(GetGroupsDocument, { companyId: 1, includeDrafts: true })
      const { expenses } = data as { expenses: { expensableGroups: { id: number; name: string }[] } }
      const group = expenses.expensableGroups.find(group => group.name === name)
      // Both operations take the same two variables, so one call serves both cases. It comes after
      // the form was filled in, while the app still believes that the group is open.
      await colleague.graphql(change, { id: group?.id, companyId: 1 })

      platform.expectRefusal('/expenses/expensables')
      // The first save still names the group and is refused. The form stays as it was, and
      // pressing again saves the expense on its own, with `group_id` null.
      await button('Save').click()
      await form.toast('can’t be changed any more')
      expect(await page.getByLabel('Vendor name').inputValue()).toBe('Bodega Toro')
      await button('Save').click()
      await page.getByRole('heading', { name: 'Add new expense' }).waitFor({ state: 'detached' })
      expect(await form.read('spender', 'Bodega Toro')).toMatchObject([{ amount: 3000, group_id: null }])
      // From the group back to the expenses of the month, where an expense without a group has to
      // appear.
      await button('Back').click()
      await page.getByRole('tab', { name: /^Expenses \(/ }).click()
      await button(/^Bodega Toro Draft €30/).waitFor()
    },
    IN_MAY,
  )
}
