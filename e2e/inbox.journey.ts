/*
 * Walks through the inbox from both sides: requests that somebody decides or signs, and
 * notifications that tell people of decisions. Colleagues act through clients of their own,
 * straight on the platform, while the page belongs to whoever is signed in. Answers are failed,
 * lost, held or dropped on the way, to see that a decision is sent once, that its card goes, and
 * that an outdated list doesn't bring it back. Such orders hold until they are used up or
 * `clearNext` is called, so they are given right before the step they are meant for.
 */
import type { Page } from 'playwright-core'
import {
  CreateSwapShiftDocument,
  type CreateSwapShiftMutation,
} from '@/data/graphql/generated/operations/CreateSwapShift'
import { DeleteSwapShiftDocument } from '@/data/graphql/generated/operations/DeleteSwapShift'
import {
  SelectableSwapShiftsDocument,
  type SelectableSwapShiftsQuery,
} from '@/data/graphql/generated/operations/SelectableSwapShifts'
import { SwapShiftsDocument, type SwapShiftsQuery } from '@/data/graphql/generated/operations/SwapShifts'
import { decide, signIn as callAs } from '~/sandbox/testClient'
import { journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { setDevice } from './harness/device'
import { pressOnSheet } from './harness/sheets'
import { signOut } from './harness/signOut'
import { pullDown } from './harness/touch'
import { until } from './harness/until'

/** The card of something that waits for an approval. */
const cardOf = (page: Page, text: string) =>
  page
    .locator('div', { hasText: text })
    .filter({ has: page.getByRole('button', { name: 'Approve' }) })
    .last()

/** Its button also says when there is something new. */
const openInbox = (page: Page) => page.getByRole('button', { name: 'Inbox' }).first().click()

/** Elías asks Hugo to swap the shifts that both have on a day. */
async function askForSwap({ url }: { url: string }, day: string) {
  // The manager's client looks up the shifts, and the employee's makes the request, so that it
  // counts as Elías's own.
  const [asker, planner] = [await callAs(url, 'employee'), await callAs(url, 'manager')]
  const { data } = await planner.graphql(SelectableSwapShiftsDocument, { startAt: day, endAt: day })
  // The first shift of the day whose person's full name begins so; undefined if there is none.
  const shiftOf = (name: string) =>
    (data as SelectableSwapShiftsQuery).shiftManagement?.shifts.find(({ access }) =>
      access?.fullName?.startsWith(name),
    )?.id
  const answer = await asker.graphql(CreateSwapShiftDocument, {
    currentShiftId: shiftOf('Elías'),
    requestedShiftId: shiftOf('Hugo'),
    reason: 'A wedding',
  })
  // The id is what a later step needs to look the swap up or take it back. It is undefined if the
  // answer holds no swap.
  return (answer.data as CreateSwapShiftMutation).shiftManagementMutations?.createShiftmanagementSwapShift
    ?.swapShift?.id
}

journey(
  'a manager approves what failed to be approved at first, once though the answer is lost, and who asked finds it approved',
  async ({ page, platform, signIn: enter }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    const asked = 'Alba Serrano asks for time off'
    // A locator searches anew at each use, so the same one serves for the second attempt, after
    // the card has been drawn again.
    const card = cardOf(page, asked)
    await enter('manager')
    await openInbox(page)

    const path = '/approvals/materialized_approval_flows/bulk_approve'
    await platform.next({ path, status: 500 })
    await card.getByRole('button', { name: 'Approve' }).click()
    await page.getByRole('alert').getByText('The request could not be approved').waitFor()
    // Unlike the 500 before, this request does reach the platform; only the page never hears of
    // it.
    await platform.loseAnswer(`POST ${path}`)
    await card.getByRole('button', { name: 'Approve' }).dblclick()
    await page.getByText(asked).waitFor({ state: 'detached' })
    // One that failed and one whose answer was lost. A third would mean that the double press or a
    // repetition had sent the approval again.
    expect(await platform.requests(`POST ${path}`)).toHaveLength(2)

    await page.keyboard.press('Escape')
    await signOut(page)
    await enter('phone')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await button(/^Jun 9 Jun 10 Holidays 2 days$/).waitFor() // no longer pending
  },
  MORNING,
)

journey(
  'a notification leads to what it speaks of, and the last one that is marked takes the dot off the inbox',
  async ({ page, platform, signIn: enter }) => {
    const unread = page.getByRole('button', { name: /^Mark as read/ })
    // Only a badge that can be seen counts, not one on a screen that lies behind.
    const dot = page.getByTestId('inbox-badge').filter({ visible: true })
    const openNotifications = async () => {
      await page.getByRole('button', { name: 'Inbox' }).first().click()
      await page.getByRole('tab', { name: /^Notifications/ }).click()
    }
    await enter('phone')
    await dot.waitFor()
    await openNotifications()
    await page.getByRole('button', { name: 'New flour from two mills', exact: true }).first().click()
    await page.getByRole('heading', { name: 'New flour from two mills', exact: true }).waitFor()
    // The way back from the post leads to the list of posts, and not to the inbox from which it
    // was opened.
    await page.keyboard.press('Escape')
    await page.getByRole('heading', { name: 'Social' }).waitFor()

    await openNotifications()
    await page.getByRole('tab', { name: 'Notifications (3)' }).waitFor() // opened is not read
    // Approving Alba's request creates one more notification for her, which the pull fetches: 3
    // become 4.
    await decide(await callAs(platform.url, 'manager'), 'approve', 'Alba Serrano')
    await pullDown(page, page.getByRole('tab', { name: 'Notifications (4)' }))
    // Empties the list of requests, so that the count at the end covers nothing but the four
    // marks.
    await platform.forgetRequests()
    for (const left of [3, 2, 1, 0]) {
      // `first` means another row as soon as this one is marked. Waiting for the new number keeps
      // two presses from hitting the same row.
      await unread.first().click()
      await page.getByRole('tab', { name: `Notifications (${left})` }).waitFor()
    }
    expect(await unread.count()).toBe(0)
    await page.keyboard.press('Escape')
    await page.getByRole('heading', { name: 'Social' }).waitFor()
    await dot.waitFor({ state: 'detached' })
    // Four marks and a single question: the first three get by without asking the platform for the
    // count.
    expect(await platform.requests('CountInboxNotifications')).toHaveLength(1) // that nothing is left
  },
  MORNING,
)

journey(
  'what is new in a list is seen from its top, and leaves those who have scrolled at their row',
  async ({ page, platform, signIn: enter }) => {
    const [asker, manager] = await Promise.all(['phone', 'manager'].map(key => callAs(platform.url, key)))
    const types: { id: number; identifier: string }[] = (await asker?.get('/leave_types?active=true'))?.body
    const leave_type_id = types.find(({ identifier }) => identifier === 'holiday')?.id
    // Alba asks for a day off and the manager approves it, which makes one notification that names
    // the day. A different day each time lets `news` tell them apart.
    const decideOn = async (day: string) => {
      await asker?.post('/leaves', { leave_type_id, start_on: day, finish_on: day })
      if (manager) await decide(manager, 'approve', 'Alba Serrano')
    }
    // The notification writes the date the other way round: 2026-10-01 is looked for as
    // 10/01/2026.
    const news = (day: string) => page.getByText(day.replace(/(.*)-(.*)-(.*)/, '$2/$3/$1'))
    // Asks the browser which element lies on top at a point 5 pixels into the row, halfway down. A
    // row that is covered or outside the window fails, though Playwright would call it visible.
    const isSeen = (day: string) =>
      until(page, `the news of ${day} can be read`, () =>
        news(day).evaluate(element => {
          const { left, top, height } = element.getBoundingClientRect()
          return element.contains(document.elementFromPoint(left + 5, top + height / 2))
        }),
      )
    const openNotifications = async () => {
      await openInbox(page)
      await page.getByRole('tab', { name: /^Notifications/ }).click()
      await page
        .getByRole('button', { name: /^Mark as/ })
        .first()
        .waitFor()
    }

    await enter('phone')
    // A first visit loads the list, so that what follows arrives above rows that are already
    // there.
    await openNotifications()
    await page.keyboard.press('Escape')
    await decideOn('2026-10-01')
    await decideOn('2026-10-02')
    await openNotifications()
    await isSeen('2026-10-02')
    await isSeen('2026-10-01')

    // The wheel turns whatever lies under the mouse, so the mouse has to be over the list first.
    await page.mouse.move(200, 500)
    await page.mouse.wheel(0, 1500)
    // Every such row has its lower edge above the window. That also holds if the list has removed
    // the row, since `every` is true of none.
    await until(page, 'the list has scrolled', () =>
      news('2026-10-02').evaluateAll(rows => rows.every(row => row.getBoundingClientRect().bottom < 0)),
    )
    // Twice as far as it went down, so it surely ends at the top.
    await page.mouse.wheel(0, -3000)
    await isSeen('2026-10-02')
    await decideOn('2026-10-05')
    await pullDown(page, news('2026-10-05'))
    await isSeen('2026-10-05')

    await page.mouse.move(200, 500)
    // Only a little way down: the list is no longer at its top, and the row measured next is still
    // there.
    await page.mouse.wheel(0, 150)
    await page.waitForTimeout(500)
    const place = await news('2026-10-01').boundingBox()
    await setDevice(page, { isForeground: false })
    // Decided while the app is in the background, so the new row comes with the refresh on return,
    // without a pull.
    await decideOn('2026-10-06')
    await setDevice(page, { isForeground: true })
    // Three unread at the start and four decisions since: October 1, 2, 5 and 6.
    await page.getByRole('tab', { name: 'Notifications (7)' }).waitFor()
    // Attached is enough, as the new row belongs above the part on screen.
    await news('2026-10-06').waitFor({ state: 'attached' })
    await page.waitForTimeout(500)
    // A precision of -1 allows less than 5 pixels of difference. Without a box from before, NaN is
    // close to nothing and the check fails.
    expect((await news('2026-10-01').boundingBox())?.y).toBeCloseTo(place?.y ?? NaN, -1)
    await page.mouse.wheel(0, -3000)
    await isSeen('2026-10-06')
  },
  MORNING,
)

journey(
  'a paper is signed from its card, and a swap goes to the teammate and then to the manager, with what he wrote',
  async ({ page, platform, signIn: enter }) => {
    const button = (name: string) => page.getByRole('button', { name, exact: true })
    const sheet = page.getByRole('dialog')
    const swap = button('Elías Romero asks to swap a shift')
    const told = page.getByRole('alert').getByText('The request has been approved')
    const asker = await callAs(platform.url, 'employee')
    const asked = await askForSwap(platform, '2026-05-21')

    await enter('requests')
    await openInbox(page)
    await button('Sign document').waitFor()
    await page.keyboard.press('Escape')
    // On a slow line, the list of the second visit left before the signature, and no later one has come yet.
    const lists = { operation: 'ListInboxRequests' }
    // The first list is held for four seconds, and all that are asked for after it are dropped.
    await platform.next({ ...lists, hold: 4000 }, { ...lists, drop: true, times: 99 })
    // Set up before the inbox is opened, since it only catches answers that come after the call.
    // The name of the operation stands in the body of the request.
    const outdated = page.waitForResponse(answer => !!answer.request().postData()?.includes(lists.operation))
    await openInbox(page)
    await button('Sign document').click()
    await page.frameLocator('iframe').getByRole('button', { name: 'Sign' }).click()
    await page.getByText('Sign your contract').waitFor({ state: 'detached' })
    // The held list was asked for before the signature and can still contain the paper. It has to
    // arrive, and get half a second to be drawn, before the absence of the card means anything.
    await outdated
    await page.waitForTimeout(500)
    expect(await page.getByText('Sign your contract').count()).toBe(0)
    await platform.clearNext()

    await swap.click()
    await sheet.getByLabel('Reason').fill('With pleasure')
    // The first acceptance is refused, after the reason has been written.
    await platform.next({ path: '/approvals/*', status: 422 })
    await pressOnSheet(sheet.getByRole('button', { name: 'Accept' }))
    await page.getByRole('alert').getByText('The request could not be approved').waitFor()
    await sheet.waitFor({ state: 'detached' })
    // The words are still there, and nothing is decided past them.
    await button('Accept, Elías Romero asks to swap a shift').click()
    // Nothing is filled in this time: the reason checked at the end is the one typed before the
    // refusal.
    await pressOnSheet(sheet.getByRole('button', { name: 'Accept' }))
    await told.waitFor()
    await swap.waitFor({ state: 'detached' })
    await sheet.waitFor({ state: 'detached' }) // it would take the press
    await page.keyboard.press('Escape')
    await signOut(page)

    await enter('manager')
    await openInbox(page)
    await cardOf(page, 'Elías Romero asks to swap a shift').getByRole('button', { name: 'Approve' }).click()
    await told.waitFor()
    await swap.waitFor({ state: 'detached' })
    // Read from the platform as the one who asked, by the id from the beginning. The teammate's
    // words must have outlasted the refusal and the manager's approval.
    const { data } = await asker.graphql(SwapShiftsDocument, { ids: [asked] })
    const swaps = (data as SwapShiftsQuery).shiftManagement?.swapShiftsConnection.nodes
    expect(swaps).toMatchObject([{ status: 'approved', teammateReason: 'With pleasure' }])
  },
  MORNING,
)

journey(
  'a swap is decided only once it is known whose turn it is, and goes though nobody can ask what is left, or when it is taken back',
  async ({ page, platform, signIn: enter }) => {
    const ASKED = 'Elías Romero asks to swap a shift'
    const button = (name: string) => page.getByRole('button', { name: `${name}, ${ASKED}` })
    const swap = page.getByRole('button', { name: ASKED, exact: true })
    await askForSwap(platform, '2026-05-21')
    // Without the approval flow, the app can't know whose turn it is, so the card may offer
    // nothing but another try.
    await platform.loseAnswer('RequestApprovalsFlows', 99)
    await enter('requests')
    await openInbox(page)
    await button('Try again').waitFor()
    // `or` counts both buttons together, so a single one of them is enough to fail.
    expect(await button('Reject').or(button('Approve')).count()).toBe(0)
    await platform.clearNext()
    await button('Try again').click()
    await button('Accept').waitFor()

    // The decision itself goes through, but the list that would confirm it never comes. The card
    // has to go without it.
    await platform.loseAnswer('ListInboxRequests', 99)
    await button('Accept').click()
    await page.getByRole('alert').getByText('The request has been approved').waitFor()
    await swap.waitFor({ state: 'detached' })
    await page.waitForTimeout(2000) // the refresh is lost by now
    expect(await swap.count()).toBe(0)

    await platform.clearNext()
    // Another day, so another swap, but its card bears the same name and `swap` finds it again.
    const id = await askForSwap(platform, '2026-05-22')
    await pullDown(page, swap)
    // Taken back on the platform while the card is still on the page, so the press below opens
    // something that is gone. Card and sheet both have to disappear by themselves.
    await (await callAs(platform.url, 'employee')).graphql(DeleteSwapShiftDocument, { id })
    await swap.click()
    await swap.waitFor({ state: 'detached' })
    await page.getByRole('dialog').waitFor({ state: 'detached' })
  },
  MORNING,
)
