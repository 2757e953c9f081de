/*
 * Goes through the app by keyboard and checks where the focus ends up once the focused element has
 * gone, a screen has changed or a save has failed. Focus is compared with `document.activeElement`
 * or `:focus`, since a screen can look right while the focus is lost. Keys sent through
 * `page.keyboard` go to whatever has the focus, so those steps depend on the ones before them.
 */
import { journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { openSettings } from './harness/signOut'

journey('whoever approves by keyboard goes on with the next request', async ({ page, open, signIn }) => {
  await open()
  await signIn('manager')
  await page.getByRole('button', { name: 'Inbox' }).click()
  const approve = page.getByRole('button', { name: /^Approve, / })
  await approve.first().waitFor()
  // The order in the document need not be the order on the screen, so the buttons are sorted by
  // their top edge. The labels are read before approving, because the first button is gone
  // afterwards.
  const [first, second] = await approve.evaluateAll(buttons =>
    buttons
      .sort((one, other) => one.getBoundingClientRect().top - other.getBoundingClientRect().top)
      .map(button => button.getAttribute('aria-label')),
  )
  await page.getByRole('button', { name: first! }).press('Enter')
  // Tab counts from where the focus is, so the approved request has to be gone before the keys are
  // pressed.
  await page.getByRole('button', { name: first! }).waitFor({ state: 'detached' })
  await page.keyboard.press('Tab')
  await page.keyboard.press('Tab')
  expect(await page.locator(':focus').getAttribute('aria-label')).toBe(second)

  const notifications = page.getByRole('tab', { name: /^Notifications/ })
  await notifications.focus()
  await page.keyboard.press('Space')
  expect(await notifications.getAttribute('aria-selected')).toBe('true')
})

journey('whoever comes back to a tab stays at it, and not at the one that led away', async walk => {
  const { page, signIn } = walk
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })
  await signIn('employee')
  await tab('Time off').press('Enter')
  await page.getByRole('button', { name: 'Request time off' }).waitFor()
  await tab('Home').press('Enter')
  await page.getByRole('heading', { name: 'Latest news' }).waitFor()
  expect(await tab('Home').evaluate(home => home === document.activeElement)).toBe(true)
})

journey(
  'a choice from a list leaves the form for time off where it stood, with the focus on its field',
  async ({ page, open, signIn }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    await open()
    await signIn('employee')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await button('Request time off').click()
    await page.getByRole('tab', { name: 'Half day' }).click()
    // Matches the field before and after the choice, since its label keeps this beginning and
    // gains the chosen part at the end.
    const part = button(/^Part of the day/)
    // Pressing a key on the field may scroll it into view. Doing that first keeps such a scroll
    // out of the comparison of heights below.
    await part.scrollIntoViewIfNeeded()
    const before = (await part.boundingBox())?.y
    await part.press('Enter')
    await button('End of the day').click()
    await button(/^Part of the day.*End of the day/).waitFor()
    expect((await part.boundingBox())?.y).toBe(before)
    expect(await part.evaluate(field => field === document.activeElement)).toBe(true)
  },
  { ...MORNING, viewport: { width: 360, height: 640 } },
)

journey('a save that fails leaves the keyboard at its button', async ({ page, platform, signIn }) => {
  await signIn('employee')
  await openSettings(page)
  await page.getByRole('button', { name: 'Personal', exact: true }).click()
  await page.getByLabel('Preferred name').fill('Tani')
  // Has to be set up before the button is pressed, or the save would go through and no error would
  // show.
  await platform.next({ operation: 'MutateEmployee', status: 500, body: {} })
  await page.getByRole('button', { name: 'Save changes' }).press('Enter')
  await page.getByRole('alert').filter({ hasText: 'There was an error saving your data' }).waitFor()
  await page.locator('button:focus[aria-label="Save changes"]').waitFor()
  // Sent to the page and not to the button: a second save starts only if the focus really stayed
  // there. This one succeeds, as the failure was meant for one request.
  await page.keyboard.press('Enter')
  await page.getByRole('alert').filter({ hasText: 'Saved successfully!' }).waitFor()
})
