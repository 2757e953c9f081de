/*
 * Walks through a feedback poll in a dialog three ways: answered to its end, closed half-way, and
 * begun while its aspects fail to load. The person 'polled' signs in, and buttons are pressed by
 * name through pollOf. The first two walks then compare what a client of their own reads back from
 * the platform. Delays and failures are set up with platform.next before the step that meets them.
 */
import { signIn as callAs } from '~/sandbox/testClient'
import { journey, type Journey } from './harness'

const pollOf = ({ page, platform }: Journey) => ({
  // Matches whole names inside the dialog, so a button on the screen behind it can't be pressed by
  // mistake.
  button: (name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true }),
  thanks: page.getByRole('alert').getByText('Danke für Ihr Feedback!'),
  /** What the platform holds of it in the end. */
  answers: async () => (await (await callAs(platform.url, 'polled')).get('/nps/survey_responses')).body,
})

journey('the poll is answered to its end, and not asked again', async walk => {
  const { page, open, signIn } = walk
  const { button, thanks, answers } = pollOf(walk)
  await signIn('polled')
  await button('4/5').click()
  await button('Kalender').click()
  // Kalender is already chosen. Dokumente and Ausgaben make three, so Karten is disabled and
  // skipped; Kalender is pressed a second time and drops out, which makes room for Personen. That
  // leaves documents, expenses and people.
  for (const aspect of ['Dokumente', 'Ausgaben', 'Karten', 'Kalender', 'Personen']) {
    if (await button(aspect).isEnabled()) await button(aspect).click()
  }
  await button('Weiter').dblclick() // its second tap doesn't send what nobody has written yet
  await page.getByRole('textbox').fill('Die Arbeitszeitnachweise sind schwer zu finden.')
  await button('Zurück').click()
  await button('Weiter').click()
  expect(await page.getByRole('textbox').inputValue()).toMatch(/^Die Arbeitszeit/)
  await button('Senden').click()
  await thanks.waitFor()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(await answers()).toEqual([
    expect.objectContaining({
      score: 8,
      selected_categories: ['documents', 'expenses', 'people'],
      feedback: 'Die Arbeitszeitnachweise sind schwer zu finden.',
      survey: 'nps-recurring',
      source: 'mobile',
    }),
  ])

  await open()
  await page.getByRole('button', { name: 'Einstempeln' }).waitFor()
  expect(await page.getByRole('dialog').count()).toBe(0)
})

journey('who closes the poll half-way sends what there is, and is done with it', async walk => {
  const { page, platform, signIn } = walk
  const { button, thanks, answers } = pollOf(walk)
  await signIn('polled')
  await button('1/5').click()
  await button('Kalender').click()
  // Has to stand before the closing press, because that press is what sends the answers.
  await platform.next({ path: '/nps/survey_responses', delay: 3000 })
  await button('Schließen').click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await thanks.waitFor()
  expect(await answers()).toEqual([
    expect.objectContaining({ score: 0, selected_categories: ['calendar'], feedback: '' }),
  ])
})

journey('aspects that got lost are asked for again, and nobody goes on without one', async walk => {
  const { page, platform, signIn } = walk
  const { button } = pollOf(walk)
  // Set before signing in, since the poll comes up right after it and asks for its aspects.
  await platform.next({ path: '/nps/survey_categories', status: 500 })
  await signIn('polled')
  await button('4/5').click()
  await button('Versuchen Sie es erneut').waitFor()
  expect(await button('Weiter').isDisabled()).toBe(true)
  await button('Versuchen Sie es erneut').click()
  await button('Kalender').click()
  await button('Weiter').click()
  await page.getByRole('textbox').waitFor()
  await button('Schließen').click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
})
