/*
 * Checks what one person leaves on a phone for the next: sessions, push addresses, names in
 * memory, open questions and unfinished requests. The journeys sign people in and out in one
 * browser page and let the platform end sessions, drop requests or stay silent in between. The
 * outcome is read from the screen, from the page's memory, from the platform's notes of requests,
 * and from the push addresses it holds. Refusals and lost lines are announced to the platform
 * before they are provoked. Where a journey proves that something did not happen, it first waits
 * until it could have happened.
 */
import { isDeepStrictEqual } from 'node:util'
import type { Page } from 'playwright-core'
import type { DeviceState } from '@/platform/device/types'
import { readPushAddresses, signIn as callAs } from '~/sandbox/testClient'
import { journey, type Journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { readDevice, setDevice } from './harness/device'
import { readMemory } from './harness/memory'
import { pressOnSheet, sheetButton } from './harness/sheets'
import { signIn } from './harness/signIn'
import { openSettings, signOut } from './harness/signOut'
import { until } from './harness/until'

const finger: DeviceState['biometrics'] = { kinds: ['fingerprint'], isEnrolled: true, result: 'success' }

/**
 * Asking for the selected tab tells being at home from merely seeing the tab bar on another page.
 */
const home = (page: Page) => page.getByRole('tab', { name: 'Home', selected: true })
const form = (page: Page) => page.getByRole('button', { name: 'Log in', exact: true })
const fingerButton = (page: Page) => page.getByRole('button', { name: 'Log in with Touch ID' })
const email = (page: Page) => page.getByLabel('Email address')

/** The platform has forgotten the session when the app is opened the next time. */
async function returnAfterLongTime({ page, platform }: Journey) {
  platform.expectRefusal('/') // whatever the start-up still asks for while the sign-out runs
  // One refused answer during the start-up is enough to end the session on the phone. It has to be
  // arranged before the reload that sends the request.
  await platform.next({ method: 'GET', path: '/features', status: 401, body: { error: 'ended' } })
  await page.reload()
}

async function switchFingerOn(page: Page) {
  await openSettings(page)
  await page.getByRole('button', { name: 'Touch ID' }).click()
  const fingerSwitch = page.getByRole('switch', { name: 'Touch ID login' })
  await fingerSwitch.click()
  // The click alone doesn't prove that the login is switched on. Leaving before the switch is
  // checked could end the journey's preparation halfway.
  await fingerSwitch.and(page.locator(':checked')).waitFor()
}

journey('a finger opens nobody else’s account, though it opened the phone before', async walk => {
  const { page } = walk
  await walk.signIn('employee')
  await switchFingerOn(page)
  // The login form asks for the finger by itself, and a success would sign the employee straight
  // in. A cancelled attempt leaves the form and its finger button to be seen.
  await setDevice(page, { biometrics: { ...finger, result: 'user_cancel' } })
  await returnAfterLongTime(walk)
  await fingerButton(page).waitFor()

  await signIn(page, 'manager@quorvelle.test')
  await home(page).waitFor()
  await setDevice(page, { biometrics: finger }) // not before: the form asks for it by itself
  await returnAfterLongTime(walk)
  await form(page).waitFor()
  // The form can show before its address is filled in, so the value is awaited first. The finger
  // would succeed now, but it was switched on for the employee, and the form belongs to the
  // manager: no finger button may appear.
  await until(page, 'the address is there', async () => (await email(page).inputValue()) !== '')
  expect(await email(page).inputValue()).toBe('manager@quorvelle.test')
  expect(await fingerButton(page).count()).toBe(0)
})

journey('the next person begins at home, and reads nothing of the last one', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  await home(page).waitFor()
  // This takes the first person to a page other than home, by way of a notification. Neither may
  // decide where the next person begins.
  await page.evaluate(() =>
    window.__device?.tapNotification({ identifier: 'paid', data: { url: 'expenses' } }),
  )
  await page.getByRole('heading', { name: 'Expenses', exact: true }).waitFor()
  await page.getByRole('tab', { name: 'Home' }).click()
  // Earlier requests are forgotten so that the PATCH found below is the one sent by the sign-out.
  // It has to take the push address back with a null.
  await platform.forgetRequests()
  await signOut(page)
  await form(page).waitFor()
  expect(await email(page).inputValue()).toBe('')
  const [pushed] = (await platform.requests()).filter(({ method }) => method === 'PATCH')
  expect(pushed?.body).toEqual({ expo_push_notifications_token: null })
  await walk.signIn('manager')
  await home(page).waitFor()

  await signOut(page)
  await form(page).waitFor()
  // Unlike the notification before, this link is opened while nobody is signed in. It waits at the
  // form and belongs to whoever signs in next, who therefore lands in the inbox and not at home.
  await page.evaluate(() => window.__device?.openLink('quorvelle://inbox'))
  await walk.signIn('employee')
  await page.getByRole('heading', { name: 'Inbox', exact: true }).waitFor()
})

journey(
  'a question that the last person left open is not the next one’s to answer',
  async walk => {
    const { page, platform } = walk
    await walk.signIn('phone')
    await openSettings(page)
    await page.getByRole('button', { name: 'Logout' }).click()
    await page.getByRole('alertdialog').waitFor()
    platform.expectRefusal('/')
    // Refusals are arranged while the question is still open. Two minutes in the background and
    // the return then make the app ask the platform again, which ends the session under the
    // dialog. The dialog has to go with it.
    await platform.next({ path: '/*', status: 401, body: { error: 'ended' }, times: 30 })
    await setDevice(page, { isForeground: false })
    await page.clock.fastForward(120_000)
    await setDevice(page, { isForeground: true })
    await email(page).waitFor()
    await page.getByRole('alertdialog').waitFor({ state: 'detached' })
  },
  MORNING,
)

/**
 * Gives one push address for each of the person's companies, or null where none is set. The
 * comparisons below take in the whole list, so order and length count: (PHONE, null) means that
 * only the first of two companies pushes.
 */
const readAddresses = ({ platform }: Journey, person: string) => readPushAddresses(platform.url, person)

const PHONE = 'ExponentPushToken[browser]'

journey('who leaves takes their messages along, those of each company', async walk => {
  const { page } = walk
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const arePushed = async (...expected: (string | null)[]) =>
    isDeepStrictEqual(await readAddresses(walk, 'brazilian'), expected)
  await walk.signIn('brazilian')
  await until(page, 'the first company pushes', () => arePushed(PHONE, null))
  await openSettings(page)
  await button('Mudar de empresa').click()
  // Listening starts before the press, because the reload could otherwise be over before anybody
  // waits for it. Awaiting it at once would block, as the press comes after.
  const restart = page.waitForEvent('load')
  await pressOnSheet(sheetButton(page, 'Estúdio Maré'))
  await restart
  await until(page, 'both companies push', () => arePushed(PHONE, PHONE))

  // A message is put in the tray so that finding it empty after the sign-out means something.
  await setDevice(page, {
    notifications: [{ identifier: 'paid', title: 'Pago', body: '', data: {}, date: 0 }],
  })
  await openSettings(page)
  await page.getByRole('button', { name: /^(Sair|Terminar sessão|Logout)/ }).click()
  await button('Sim').click()
  await until(page, 'neither company pushes', () => arePushed(null, null))
  await until(page, 'the tray is empty', async () => (await readDevice(page)).notifications.length === 0)
})

journey(
  'whoever signs out is heard, also when the app was closed before, and who comes back gets their messages',
  async walk => {
    const { page, platform } = walk
    const arePushed = async (person: string, ...expected: (string | null)[]) =>
      isDeepStrictEqual(await readAddresses(walk, person), expected)
    // Nothing that a sign-out tells the platform gets through while these hold, neither the push
    // address taken back nor the end of the session.
    await platform.next(
      { method: 'PATCH', path: '/mobile/settings/*', drop: true, times: 99 },
      { method: 'DELETE', path: '/sessions', drop: true, times: 99 },
    )
    for (const person of ['staff', 'employee']) {
      const caller = await callAs(platform.url, person)
      const { body: companies } = await caller.get('/companies')
      for (const { id } of companies) {
        // The settings request names no company and applies to the one selected, so each company
        // is selected first and the calls run one after the other.
        await caller.post(`/companies/${id}/select_current`)
        await caller.post('/mobile/settings', { expo_push_notifications_token: PHONE })
      }
      await walk.signIn(person)
      await home(page).waitFor()
      await signOut(page)
      await form(page).waitFor()
    }
    // What the two sign-outs could not deliver has to outlive this reload. The platform still
    // holds the phone's address for all three companies of one person and for the single company
    // of the other.
    await page.reload()
    await walk.signIn('staff')
    await home(page).waitFor()
    expect(await arePushed('staff', PHONE, PHONE, PHONE)).toBe(true)
    expect(await arePushed('employee', PHONE)).toBe(true)

    await platform.clearNext()
    // Once requests get through again, the undelivered ones are caught up on. The person who is
    // back keeps the address in the first company while the other two are cleared, and the absent
    // person loses theirs.
    await until(page, 'the last person’s messages stay away', () => arePushed('employee', null))
    await until(page, 'who is back gets theirs', () => arePushed('staff', PHONE, null, null))
    // The session in use must have outlived whatever was caught up on for the earlier ones.
    await page.reload()
    await home(page).waitFor()
  },
)

journey('who comes back on a slow line gets their messages again', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  await until(page, 'the platform pushes', async () => (await readAddresses(walk, 'employee'))[0] === PHONE)
  await platform.forgetRequests()
  // The sign-out's PATCH is slowed by 15 seconds while the same person signs in again. Should its
  // null take effect after the new address, the phone would stay silent, so the address is read
  // only after both changes were noted.
  await platform.next({ method: 'PATCH', path: '/mobile/settings/*', delay: 15_000 })
  await signOut(page)
  await form(page).waitFor()
  await signIn(page, 'employee@quorvelle.test')
  await home(page).waitFor()
  const changes = async () =>
    (await platform.requests()).filter(({ method, path }) => method === 'PATCH' && path.includes('settings'))
  await until(page, 'the phone is known again', async () => (await changes()).length === 2)
  expect(await readAddresses(walk, 'employee')).toEqual([PHONE])
})

journey(
  'who has signed out stays out, though the app was closed before the platform answered',
  async walk => {
    const { page, platform } = walk
    await walk.signIn('employee')
    await home(page).waitFor()
    await platform.keepSilent('DELETE /sessions')
    // The reload must not come before the request has left, or the platform would never have been
    // told. Listening therefore starts ahead of the sign-out.
    const sent = page.waitForRequest(request => request.method() === 'DELETE')
    await signOut(page)
    await sent
    await page.reload()
    await form(page).waitFor()
    await walk.signIn('manager')
    await home(page).waitFor()
    await page.reload()
    await home(page).waitFor()
  },
)

journey('a link opens an expense, and puts it nowhere', async walk => {
  const { page, platform } = walk
  const spender = await callAs(platform.url, 'spender')
  const { body } = await spender.get('/expenses/expensables?include_manual_drafts=true')
  // The spender needs a draft among their expenses; without one there is nothing to take the id
  // from and the journey stops here.
  const { id } = body.find(({ status }: { status: string }) => status === 'draft')
  await walk.signIn('spender')
  await home(page).waitFor()
  await platform.forgetRequests()
  // The query speaks of a group the expense was added to. Opening the link may show the expense,
  // but must not write anything, so every request under /expenses other than a GET counts as a
  // failure.
  await page.evaluate(
    address => window.__device?.openLink(address),
    `quorvelle://expenses/${id}?addedToGroup=1&groupId=2001`,
  )
  await page.getByRole('heading', { name: 'Expense details' }).waitFor()
  await page.waitForLoadState('networkidle')
  const changes = (await platform.requests()).filter(
    ({ method, path }) => method !== 'GET' && path.startsWith('/expenses'),
  )
  expect(changes).toEqual([])
})

journey('who signs out leaves none of their names behind, not even in memory', async walk => {
  const { page, platform } = walk
  const { name } = await platform.person('spender')
  // Only whole texts that equal one of the names count. Finding three before the sign-out shows
  // that the search works; without that, finding none afterwards would prove nothing.
  const findNames = async () =>
    (await readMemory(page)).filter(text => [name, 'Trade fair', 'Café Comercial'].includes(text))
  await walk.signIn('spender')
  await page.getByRole('tab', { name: 'Expenses' }).click()
  await page.getByRole('button', { name: /^Café Comercial/ }).waitFor()
  await page.getByRole('tab', { name: /^Groups/ }).click()
  await page.getByRole('button', { name: /^Trade fair/ }).waitFor()
  expect(await findNames()).toHaveLength(3)

  await signOut(page)
  await form(page).waitFor()
  await until(page, 'the names are gone', async () => (await findNames()).length === 0)
})

journey(
  'whose session ends while the line is lost leaves nothing to the next person',
  async walk => {
    const { page, platform } = walk
    const { name } = await platform.person('settled')
    const isKnown = async () => (await readMemory(page)).includes(name)
    await walk.signIn('settled')
    await home(page).waitFor()
    expect(await isKnown()).toBe(true)

    platform.expectLostLine()
    await page.context().setOffline(true)
    await page.getByRole('heading', { name: 'There is no connection' }).waitFor()
    // The reset happens while the page is offline, so the app learns of the ended session only
    // when the line returns.
    await platform.reset() // it knows no session any more
    await page.context().setOffline(false)
    await form(page).waitFor()
    await until(page, 'the name is gone', async () => !(await isKnown()))

    await signIn(page, 'manager@quorvelle.test')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await page.getByRole('button', { name: 'Request time off' }).click()
    await page.getByRole('button', { name: /^Leave type/ }).click()
    await page.getByRole('button', { name: 'Sick leave' }).click()
    await page.getByRole('button', { name: 'Save changes' }).click()
    await page.getByRole('button', { name: /Sick leave 1 day/ }).waitFor()
    // The leave has to carry the manager's own employee id. An id left over from the person before
    // would show up here, although the screen looks the same.
    const [request] = await platform.requests('POST /leaves')
    const { body: me } = await (await callAs(platform.url, 'manager')).get('/employees/me')
    expect(request?.body).toMatchObject({ employee_id: me.id })
  },
  MORNING,
)

journey(
  'whose session ends while they save something reads it once they are back, and nobody else does',
  async walk => {
    const { page, platform } = walk
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    const word = page.getByText('Your session ended while something was being saved')
    await walk.signIn('employee')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await button('Request time off').click()
    await button(/^Leave type/).click()
    await button('Sick leave').click()
    platform.expectRefusal('/')
    await platform.reset() // it knows no session any more
    await button('Save changes').click()
    await form(page).waitFor()
    // The word about the interrupted save has to survive a reload, and also another person's stay,
    // before its owner reads it.
    await page.reload()

    await walk.signIn('manager')
    await home(page).waitFor()
    // The page comes to rest first, so that a count of 0 doesn't merely mean that the word was not
    // there yet.
    await page.waitForLoadState('networkidle')
    expect(await word.count()).toBe(0)
    await signOut(page)
    await form(page).waitFor()
    await walk.signIn('employee')
    await word.waitFor()
  },
  MORNING,
)

journey('a session that has ended is noticed also where nothing but lists is asked for', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  await home(page).waitFor()
  await page.getByTestId('tab-more').click()
  await page.getByTestId('tab-employees').click()
  await page.getByRole('button', { name: /^Aitana Robles/ }).waitFor()
  platform.expectRefusal('/')
  await platform.reset() // it knows no session any more
  // Choosing another list is what makes the app ask the platform again and meet the refusal.
  await page.getByRole('button', { name: 'Drivers' }).click()
  await form(page).waitFor()
})

journey(
  'a deletion that got no answer is not repeated once somebody else is there',
  async walk => {
    const { page, platform } = walk
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    await walk.signIn('employee')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await button(/Holidays.*Pending/)
      .first()
      .click()
    await platform.keepSilent('DELETE /leaves/*', 9)
    const sent = page.waitForRequest(request => request.method() === 'DELETE')
    await button('Delete').click()
    // The path of the real request tells which leave was deleted. The platform notes paths without
    // the prefix, so /platform/leaves/12 would be looked up as DELETE /leaves/12.
    const { pathname } = new URL((await sent).url())
    await button('Back').click()
    await signOut(page)
    await signIn(page, 'manager@quorvelle.test')
    await home(page).waitFor()
    const deletions = () => platform.requests(`DELETE ${pathname.replace('/platform', '')}`)
    // The page's clock jumps 21 seconds, which would set off a repetition that waits for its time.
    // The real second after it lets such a request reach the platform before the count, which must
    // stay at the first one.
    await page.clock.fastForward(21_000)
    await page.waitForTimeout(1_000)
    expect(await deletions()).toHaveLength(1)
  },
  MORNING,
)

journey(
  'what somebody saves before they sign out gets through first; where that takes too long, they are told',
  async walk => {
    const { page, platform } = walk
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    const openLeave = async () => {
      await page.getByRole('tab', { name: 'Time off' }).click()
      await button(/Holidays.*Pending/)
        .first()
        .click()
    }
    // Expects the login form, as it signs in by itself, and returns with the sign-out begun while
    // the save is still unanswered. What becomes of the two is for the caller to arrange, and the
    // form is not awaited here.
    const leaveDuringSave = async (words: string) => {
      await walk.signIn('employee')
      await openLeave()
      await page.getByLabel('Description').fill(words)
      const sent = page.waitForRequest(request => request.method() === 'PATCH')
      await button('Save changes').click()
      await sent
      await button('Back').click()
      await signOut(page)
    }
    await platform.keepSilent('PATCH /leaves/*')
    await leaveDuringSave('To the sea')
    await platform.clearNext()
    await form(page).waitFor()
    await walk.signIn('employee')
    await openLeave()
    expect(await page.getByLabel('Description').inputValue()).toBe('To the sea')
    await button('Back').click()
    await signOut(page)
    await form(page).waitFor()

    // This time the silence isn't lifted. After 5 seconds on the page's clock the person is told
    // that the change isn't saved, and the sign-out goes through all the same.
    await platform.keepSilent('PATCH /leaves/*')
    await leaveDuringSave('To the mountains')
    await page.clock.fastForward(5_000)
    await page.getByText('Something that you have just changed is not saved yet').waitFor()
    await form(page).waitFor()
  },
  MORNING,
)
