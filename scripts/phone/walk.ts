/*
 * Goes through the app as its user would, from signing in to signing out. The steps build on one
 * another: each begins on the screen and with the data that the one before has left, so their
 * order matters. Three phones are used and closed in turn, and a fourth is started at the end; the
 * later ones count on what the earlier ones have stored.
 */
import type { Phone } from './startPhone'

export interface Walk {
  /** Opens the app, as it was left last, by its icon or by a link. */
  start: (link?: string) => Phone
  /** Each is told with the seconds that it took. */
  step: (name: string, action: () => Promise<unknown>) => Promise<void>
}

/** Every tab, what is pressed in it, and what has to show then. */
const TABS: [tab: string, button?: string | RegExp, text?: string | RegExp][] = [
  ['Home', /^Inbox/, /^Requests/],
  ['Shifts', /^Aitana Robles, /, 'Shop assistant'],
  ['Expenses', /^Café Comercial/, 'Expense details'],
  ['Time off', /Holidays/, 'Leave type'],
  ['Clock in', /Today/, 'Add manual shift'],
  ['Trainings', /Fire protection/, 'Course details'],
  ['Tasks', /^Check what Aitana/, 'Task details'],
  ['Performance'],
  ['Goals'],
  ['Documents', 'My documents', 'Contracts'],
  ['People', 'Aitana Robles', 'General information'],
  ['Calendar', /^Sourdough tasting/, 'Dolores de la Fuente'],
  ['Cards', 'Travel 4242', 'Card details'],
  ['Social', /Summer party/, '37 views'],
  ['Spaces', 'New booking', 'Book desk'],
  ['Profile', 'Personal', 'Identification'],
]

/**
 * The certificate is sent to this course on the first phone and looked for there on the second.
 */
const COURSE = 'quorvelle://my-trainings/2203/detail'
const OTHER_COURSE = 'quorvelle://my-trainings/2202/detail'

export async function walk({ start, step }: Walk) {
  const phone = start()
  await step('sign in', async () => {
    await phone.type('Email address', 'manager@quorvelle.test')
    await phone.type('Password', 'quorvelle')
    await phone.press('Log in')
    await phone.seeButton('Clock in')
  })
  await step('clock in and out', async () => {
    await phone.press('Clock in')
    await phone.see('Clock out')
    await phone.passBadPlace(async () => {
      await phone.leave()
      await phone.wait(3000) // until the second question is lost, too
    })
    // Still clocked in after the bad place. Clocking out then brings back the button that the step
    // "away and back" looks for.
    await phone.seeButton('Clock out')
    await phone.press('Clock out')
    await phone.seeButton('Clock in')
  })
  // Left unanswered, the invitation would come up somewhere on the way, and take a step back for itself.
  await step('notifications allowed', () => phone.press('Enable push notifications'))
  await step('away and back', async () => {
    await phone.leave()
    await phone.seeButton('Clock in')
  })
  await step('a lost line over a half-written form', async () => {
    await phone.openTab('Time off')
    await phone.press('Request time off')
    await phone.type('Description', 'The flu')
    await phone.passTunnel(async () => {
      await phone.see('There is no connection')
      await phone.goBack() // out of the app, and not out of the form
    })
    // Going back in the tunnel has left the app, so the form must still be open with its text.
    // Only the next step back closes it.
    await phone.seeWritten('Description', 'The flu')
    await phone.goBack()
  })
  for (const [tab, button, text] of TABS)
    await step(tab, async () => {
      await phone.openTab(tab)
      // A tab without a button, such as "Performance", is just opened and given half a second, in
      // which a failure can still come up. "Cards" goes on to press "Travel 4242", waits for "Card
      // details" and returns.
      if (!button || !text) return phone.wait(500)
      await phone.press(button)
      await phone.see(text)
      await phone.goBack()
    })
  await step('a shift pressed with the keyboard still up', async () => {
    await phone.openTab('Shifts')
    await phone.press('Search')
    await phone.type('Search', 'Ai')
    await phone.press(/^Aitana Robles, /)
    await phone.see('Shop assistant')
    await phone.goBack()
  })
  await step('a salary saved with its last figures', async () => {
    await phone.openTab('Tasks')
    await phone.press(/^Check what Aitana/)
    // The button is pressed straight after typing, with nothing in between that leaves the field.
    // Opening the task again shows whether the last figures were saved.
    await phone.type('Gross salary', '29500')
    await phone.press('Mark as done')
    await phone.seeNoKeyboard() // what is typed while it is saved would be lost
    await phone.see(/^Check what Aitana.*, Completed$/)
    await phone.press(/^Check what Aitana/)
    await phone.seeWritten('Gross salary', '29500')
    await phone.goBack()
  })
  await step('a document read and shared', async () => {
    await phone.openTab('Documents')
    // Each press opens what the next one needs, so the order is fixed.
    for (const name of ['My documents', /^From the company/, /^PDF/, 'Share']) await phone.press(name)
    await phone.wait(500)
  })
  await step('a page of the web over the app', async () => {
    await phone.openTab('Home')
    await phone.press('Recipe book')
    await phone.leave()
  })
  await step('a notification tapped', async () => {
    phone.tapNotification('/expenses')
    await phone.seeButton(/^Café Comercial/)
  })
  await step('a link in the open app', async () => {
    phone.openLink(COURSE)
    await phone.see('Drill')
  })
  await step('a link to another course, and back to the first', async () => {
    phone.openLink(OTHER_COURSE)
    await phone.see('Workshop')
    // The first course is asked for again while the other one is showing, so the page has to
    // follow a link that differs only in its number.
    phone.openLink(COURSE)
    await phone.wait(500)
    await phone.see('Drill')
  })
  await step('a link to nothing, such as the list of all screens', async () => {
    phone.openLink('quorvelle://_sitemap')
    await phone.wait(500)
    // A good link must still work after one that leads nowhere. It also opens the course that the
    // next step sends its file to.
    phone.openLink(COURSE)
    await phone.see('Drill')
  })
  await step('a file sent', async () => {
    await phone.press('Upload certificate')
    await phone.press('Choose from files')
    await phone.see('Rechnung März.pdf')
  })
  phone.close()

  // No sign-in here: the phone has to find it in what the first one stored. The file's name shows
  // that the upload was kept as well.
  const later = start(COURSE)
  await step('a link that starts the app, still signed in', () => later.see('Rechnung März.pdf'))
  await step('a start that leaves no files of the last one', () => later.seeNoFiles())
  later.close()

  const last = start()
  await step('a start by the icon', () => last.openTab('Profile'))
  await step('a link to the app that Android draws anew', async () => {
    await last.reopen(COURSE)
    await last.see('Drill')
  })
  await step('a sign-out, and a start that finds nobody', async () => {
    await last.openTab('Profile')
    await last.press('Logout')
    await last.answer('Yes')
    await last.seeButton('Log in')
    // Closed first, so that the next start can only go by what the sign-out has left in the
    // memory.
    last.close()
    await start().seeButton('Log in')
  })
}
