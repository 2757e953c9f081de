/*
 * Checks how sheets, banners and a full-screen photo come and go over the app. Two helpers find
 * out what a double tap would hit: each starts a watcher inside the page without awaiting it,
 * clicks by coordinates, and then returns what the watcher saw. The journeys about notifications
 * start from a phone that hasn't been asked yet, and move the page's clock instead of sitting out
 * the delay. What the app did to the phone is read back through `readDevice` or `window.__device`.
 */
import type { Locator, Page } from 'playwright-core'
import type { DeviceState } from '@/platform/device/types'
import { journey } from './harness'
import { readDevice } from './harness/device'
import { openSettings, signOutButton } from './harness/signOut'

/**
 * Without `exact`, a name also matches as part of a longer one and in another case, so `Close`
 * could find more than one button.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const home = (page: Page) => page.getByRole('tab', { name: 'Home', exact: true })
const invitation = (page: Page) => page.getByRole('heading', { name: 'Get useful notifications' })
const deviceActions = (page: Page) => page.evaluate(() => window.__device?.actions ?? [])

/** Closes a sheet by its button, and tells what a second tap would press when the sheet has just gone. */
async function closeAndFindBelow(page: Page, closer: Locator) {
  // A trial click waits until the button is visible and has stopped moving, but presses nothing.
  // The box measured next would otherwise belong to a sheet that is still sliding.
  await closer.click({ trial: true }) // it stands still
  const { x = 0, y = 0, height = 0 } = (await closer.boundingBox()) ?? {}
  // A button at x 20 and y 700 that is 48 high gives the point 68, 724: one height in from the
  // left edge, and halfway down.
  const place = [x + height, y + height / 2] as const // over a tab, not between two
  // Not awaited yet, because the observer must be in place before the click. The promise settles
  // at the first change that leaves no dialog in the document, with the text of the button or tab
  // at that point, or undefined if there is none.
  const below = page.evaluate(
    ([left, top]) =>
      new Promise<string | null | undefined>(resolve => {
        const observer = new MutationObserver(() => {
          if (document.querySelector('[role=dialog]')) return
          observer.disconnect()
          resolve(document.elementFromPoint(left, top)?.closest('[role=button], [role=tab]')?.textContent)
        })
        observer.observe(document.body, { childList: true, subtree: true })
      }),
    place,
  )
  await page.mouse.click(...place)
  return below
}

/** Opens a sheet, and tells what a second tap on the same place would press within half a second. */
async function openAndFindAbove(page: Page, opener: Locator) {
  const { x = 0, y = 0, width = 0, height = 0 } = (await opener.boundingBox()) ?? {}
  const place = [x + width / 2, y + height / 2] as const
  const above = page.evaluate(
    ([left, top]) =>
      new Promise<string[]>(resolve => {
        const found: string[] = []
        const end = performance.now() + 500
        // Looks once per frame and notes the text of a sheet's button under the point, so the same
        // button may be listed many times.
        const look = () => {
          const text = document
            .elementFromPoint(left, top)
            ?.closest('[role=dialog] [role=button]')?.textContent
          if (text) found.push(text)
          if (performance.now() < end) requestAnimationFrame(look)
          else resolve(found)
        }
        look()
      }),
    place,
  )
  await page.mouse.click(...place)
  return above
}

const undecided: Partial<DeviceState> = {
  permissions: { camera: 'undetermined', location: 'undetermined', notifications: 'undetermined' },
}

journey(
  'home announces notifications once, and a yes is asked of the phone',
  async walk => {
    const { page } = walk
    await walk.signIn('employee')
    await invitation(page).waitFor()
    // Undefined means that a second tap on the same place would hit neither a button nor a tab.
    expect(await closeAndFindBelow(page, button(page, 'Skip for now'))).toBeUndefined()
    await invitation(page).waitFor({ state: 'detached' })
    // Skipping must not use up the phone's own question, so the permission is still undecided.
    expect((await readDevice(page)).permissions.notifications).toBe('undetermined')

    await page.reload()
    await home(page).waitFor()
    await page.clock.fastForward(10_000) // it is held back for a while
    // The page's clock has jumped, but drawing takes real time, and `count` doesn't wait by
    // itself.
    await page.waitForTimeout(500)
    expect(await invitation(page).count()).toBe(0)
  },
  { device: undecided, hasAnnouncements: true, now: new Date('2026-05-20T09:00+02:00') },
)

journey(
  'the invitation waits until an open sheet is done with, and who accepts it may be notified',
  async walk => {
    const { page } = walk
    await walk.signIn('employee')
    expect(await openAndFindAbove(page, page.getByRole('tab', { name: 'More', exact: true }))).toEqual([])
    const profile = page.getByText('Profile', { exact: true })
    await profile.waitFor()
    await page.clock.fastForward(10_000)
    await page.waitForTimeout(500)
    expect(await invitation(page).count()).toBe(0)

    await page.keyboard.press('Escape')
    await profile.waitFor({ state: 'detached' })
    // The clock is moved again now that the sheet is gone. The jump made while it was open brought
    // no invitation.
    await page.clock.fastForward(10_000)
    await button(page, 'Enable push notifications').click()
    await invitation(page).waitFor({ state: 'detached' })
    expect((await readDevice(page)).permissions.notifications).toBe('granted')
  },
  { device: undecided, hasAnnouncements: true, now: new Date('2026-05-20T09:00+02:00') },
)

journey('feedback outlives a notification, goes off as typed, and leaves an empty form', async walk => {
  const { page } = walk
  await walk.signIn('employee')
  await openSettings(page)
  const open = () => button(page, 'Share your feedback').first().click()
  const title = page.getByLabel('Request or issue')
  // The opener and the sender bear the same name, so `first` and `last` tell them apart. Both are
  // looked up anew at each use, and this one means the form's button only while the form is open.
  const send = button(page, 'Share your feedback').last()

  await open()
  await title.fill('  ')
  expect(await send.isDisabled()).toBe(true)
  await title.fill('A dark theme')
  // The tap leads away from a form that is filled but not sent. Its text must still be there when
  // it is opened again.
  await page.evaluate(() =>
    window.__device?.tapNotification({ identifier: 'new', data: { url: 'product-tools' } }),
  )
  await title.waitFor({ state: 'detached' })
  await page.getByRole('button', { name: 'Back' }).last().click()
  await open()
  await title.waitFor()
  expect(await title.inputValue()).toBe('A dark theme')
  // Listens before the click, since the message may be written at once.
  const sent = page.waitForEvent('console', message => message.text().startsWith('Submit mobile feedback'))
  await send.click()
  expect((await sent).text()).toContain('A dark theme')
  await title.waitFor({ state: 'detached' })

  // Sending empties the form, whereas leaving it through the notification kept the text.
  await open()
  await title.waitFor()
  expect(await title.inputValue()).toBe('')
})

journey('a newer version is suggested, and its page in the store opens', async walk => {
  const { page, platform } = walk
  const newer = { id: 1, operating_system: 'android', min_version: null, min_suggested_version: '99.0.0' }
  // Given twice, as the page is loaded twice. Closing the banner lasts until the reload, and then
  // it is offered again.
  await platform.next({ path: '/mobile/app_version_control', times: 2, body: [newer] })
  const banner = page.getByRole('button', { name: 'A new update is available' })

  await walk.signIn('employee')
  await banner.waitFor()
  await button(page, 'Close').click()
  await banner.waitFor({ state: 'detached' })

  await page.reload()
  await banner.click()
  await banner.waitFor({ state: 'detached' })
  expect(await deviceActions(page)).toEqual([{ did: 'open', address: 'https://store.quorvelle.test' }])
})

journey('a photo shows over the whole screen, and can be kept', async walk => {
  const { page } = walk
  await walk.signIn('manager')
  await openSettings(page)
  await button(page, 'Picture').click()
  await button(page, 'View photo').click()
  const save = page.waitForEvent('download')
  await button(page, 'More').click()
  await button(page, 'Save file').click()
  // A name such as `photo.jpg` passes, while one without an ending or with a slash in it doesn't.
  expect((await save).suggestedFilename()).toMatch(/^\w+\.\w+$/)

  await button(page, 'Close').click()
  await button(page, 'Close').waitFor({ state: 'detached' })
  // The photo has to close onto the settings from which it was opened.
  await signOutButton(page).waitFor()
})
