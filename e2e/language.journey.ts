/*
 * Follows the language from the phone to the person: the sign-in form speaks the phone's
 * Portuguese, and all after it the German of the account. Months, weekdays, countries and times
 * are looked up by their German words, so one left untranslated ends in a timeout.
 */
import { journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { pressOnSheet } from './harness/sheets'

journey(
  'a Brazilian phone greets in Portuguese; whoever signs in on it gets German, down to months and countries',
  async ({ page, platform, open }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    const sheet = page.getByRole('dialog')
    const openTab = async (id: string) => {
      await page.getByRole('tab', { name: 'Mehr' }).click()
      await page.getByTestId(`tab-${id}`).click()
    }
    await open()
    // Signs in by hand, since the labels of the form are part of what is checked.
    const { email, password } = await platform.person('german')
    await page.getByLabel('Endereço de e-mail').fill(email)
    await page.getByLabel('Palavra-passe', { exact: true }).fill(password)
    await button('Iniciar sessão').first().click()
    await page.getByRole('heading', { name: 'Heute, 20 Mai' }).waitFor()

    await openTab('calendar')
    await page.getByRole('heading', { name: 'Mittwoch 20 Heute' }).waitFor()
    await page.getByText('Mi', { exact: true }).first().waitFor()
    await button('20. Mai 2026').first().waitFor()
    await button('Mai').first().click()
    await pressOnSheet(sheet.getByRole('button', { name: 'März', exact: true }))
    // With March on show, the heading adds the month to the chosen day, which is still May 20.
    await page.getByRole('heading', { name: 'Mittwoch 20, Mai Heute' }).waitFor()

    await openTab('settings')
    await button('Persönlich').click()
    await button(/^Staatsangehörigkeit/).click()
    await pressOnSheet(sheet.getByText('Ägypten', { exact: true }))
    await button('Staatsangehörigkeit, Ägypten').waitFor()
    // Two digits and then a capital letter: the month has to be a word, not a number.
    await button(/^Geburtsdatum, \d\d [A-Z]/).click()
    await sheet.getByRole('button', { name: 'Auswählen' }).click()

    await button('Zurück').click()
    await page.getByRole('tab', { name: 'Einstempeln' }).click()
    // The day before the journey's Wednesday, May 20.
    await button(/^Di 19/).click()
    await button('Neue Schicht beantragen').click()
    await page.getByText('Dienstag, 19. Mai').waitFor()
    await button(/^Von \d\d:\d\d$/).click()
    await sheet.getByLabel('Von').waitFor()
  },
  { ...MORNING, locale: 'pt-BR' },
)
