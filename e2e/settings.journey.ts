/*
 * Changes a person's photo, language, company and notifications in the settings, and looks at what
 * the app shows when the platform refuses and when it agrees. The steps mostly come in pairs: one
 * bad answer is queued, the first press meets it and uses it up, and the same press then goes
 * through. In between, the old state must still be on screen. Buttons are found by their visible
 * names, so these change with the language of whoever is signed in.
 */
import type { Page } from 'playwright-core'
import { signIn as callAs } from '~/sandbox/testClient'
import { journey } from './harness'
import { pressOnSheet, sheetButton } from './harness/sheets'
import { signIn } from './harness/signIn'
import { openSettings } from './harness/signOut'
import { swipeUpFrom } from './harness/touch'
import { readWholeRecord } from './harness/wholeRecord'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const text = (page: Page, words: string) => page.getByText(words, { exact: true })
/**
 * The text is part of the search, so an alert left over from an earlier step doesn't end the wait.
 */
const told = (page: Page, words: string) => page.getByRole('alert').filter({ hasText: words }).waitFor()

const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8DwHwAFBQIAX8jx0gAAAABJRU5ErkJggg==',
  'base64',
)

async function editPhoto(page: Page, choice: string) {
  await button(page, 'Picture').click()
  await pressOnSheet(sheetButton(page, choice))
}

async function choosePhoto(page: Page) {
  // The wait for the file chooser has to begin before the press that opens it, or the event could
  // pass unnoticed. It is awaited after the press, because it can't come sooner.
  const chooser = page.waitForEvent('filechooser')
  await editPhoto(page, 'Add new photo')
  await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer: PIXEL })
}

/** The platform answers, but has changed nothing. */
const refusal = {
  operation: 'MutateAccess',
  body: { data: { apiCoreMutations: { updateApicoreAccess: { access: null } } } },
}

journey('a photo goes and another one comes, as soon as the platform has it', async walk => {
  const { page, platform } = walk
  const { avatar } = await readWholeRecord(platform, 'employee')
  const initials = text(page, 'ER')
  await walk.signIn('employee')
  await openSettings(page)
  await text(page, 'Elías Romero').last().waitFor()

  // The answer looks like a success whose `access` is null, and the app has to take it for a
  // failure. The first deletion uses it up, so the second one reaches the platform.
  await platform.next(refusal)
  await editPhoto(page, 'Delete photo')
  await told(page, 'The photo could not be deleted')
  // Initials stand where there is no photo. None here means that the photo is still shown after
  // the refusal.
  expect(await initials.count()).toBe(0)
  await editPhoto(page, 'Delete photo')
  await told(page, 'The photo has been deleted')
  await initials.waitFor()

  await platform.next(refusal)
  await choosePhoto(page)
  await told(page, 'The photo could not be uploaded')
  await initials.waitFor()
  await choosePhoto(page)
  await told(page, 'The photo has been uploaded')
  await initials.waitFor({ state: 'detached' })
  const { avatar: newAvatar } = await readWholeRecord(platform, 'employee')
  expect(newAvatar).toBeTruthy()
  // Compared with the value read before the deletion, so that the old photo coming back couldn't
  // pass for the new one.
  expect(newAvatar).not.toBe(avatar)
})

journey('somebody reads German from now on, and whoever signs in next does not', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  await openSettings(page)
  await button(page, 'Language').click()
  const save = button(page, 'Save changes')
  await button(page, 'Deutsch').click()
  await platform.next(refusal)
  await save.click()
  await told(page, 'An error has occurred')

  // A saved language loads the page anew, and that may happen before the click returns, so the
  // wait is set up first.
  const restart = page.waitForEvent('load')
  await save.click()
  await restart
  await openSettings(page)
  await button(page, 'Sprache').waitFor()

  await button(page, 'Abmelden').click()
  await button(page, 'Ja').click()
  await button(page, 'Anmelden').waitFor()
  await page.reload() // until then, the app goes on in the language that it was in
  await signIn(page, 'manager@quorvelle.test')
  await openSettings(page)
  await text(page, 'Marta Quintana').last().waitFor()
  await button(page, 'Language').waitFor()
  expect(await page.getByText('Elías Romero').count()).toBe(0)
})

journey('another company takes the whole app along, unless the platform refuses', async walk => {
  const { page, platform } = walk
  const choose = async (company: string) => {
    await button(page, 'Mudar de empresa').click()
    await pressOnSheet(sheetButton(page, company))
  }
  // What the list says of the session is of before the start, which went on to the person's own company.
  const { body: companies } = await (await callAs(platform.url, 'brazilian')).get('/companies')
  // A list marked true, false goes out as false, true, and so contradicts the company that the app
  // has really started with.
  const marked = companies.map((each: { current: boolean }) => ({ ...each, current: !each.current }))
  await platform.next({ path: '/companies', method: 'GET', body: marked })
  await walk.signIn('brazilian')
  await openSettings(page)
  await text(page, 'Pastry cook').waitFor()
  await platform.next({ path: '/companies/*', method: 'POST', status: 403, body: {} })
  await choose('Estúdio Maré')
  await told(page, 'Ocorreu um erro')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await text(page, 'Horno Aurora').waitFor()

  const otherTab = await page.context().newPage()
  await otherTab.goto('/')
  await otherTab.getByTestId('TabNavigator').waitFor()
  await platform.loseAnswer('POST /companies/*') // it goes there all the same
  // Both tabs are watched before the choice is made. The other one has to load anew as well,
  // though nothing is pressed in it.
  const restarts = [page, otherTab].map(tab => tab.waitForEvent('load'))
  await choose('Estúdio Maré')
  await Promise.all(restarts)
  await openSettings(page)
  await text(page, 'Diretora').waitFor()
  await text(page, 'Estúdio Maré').waitFor()
  expect(await page.getByText(/Pastry cook|Horno Aurora/).count()).toBe(0)
})

journey('a kind of notification stays on until the platform has switched it off', async walk => {
  const { page, platform } = walk
  const social = page.getByRole('switch', { name: 'Social' })
  const openNotifications = async () => {
    await openSettings(page)
    await button(page, 'Notifications').click()
    await social.waitFor()
  }
  await walk.signIn('newcomer')
  await openNotifications()
  await swipeUpFrom(text(page, 'Social').last())
  expect(await social.isChecked()).toBe(true) // though a part of it is off
  expect(await page.getByRole('switch', { name: 'Documents' }).isChecked()).toBe(false)

  await platform.next({ path: '/notifications/user_preferences/*', method: 'PATCH', status: 422, times: 2 })
  await social.click()
  await told(page, 'An error has occurred')
  // The state is part of the search, so the click waits until the switch has gone back to on and
  // can be pressed again after the refusal.
  await page.getByRole('switch', { name: 'Social', checked: true, disabled: false }).click()
  await page.getByRole('switch', { name: 'Social', checked: false, disabled: false }).waitFor()
  // After a reload the switch can no longer show what was merely pressed, but has to show what was
  // saved.
  await page.reload()
  await openNotifications()
  expect(await social.isChecked()).toBe(false)
})
