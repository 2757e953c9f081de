/*
 * Uses company cards the way their holders do, with the issuer's part drawn in iframes and
 * payments sent straight to the platform. `cardsOf` gives the journeys their common steps: signing
 * in and opening the tab, reaching into a frame by its title, and paying. Some journeys check that
 * numbers and PINs appear when asked for and are gone afterwards, others that the balance follows
 * a payment. Silence, a 500 and a request without an answer show what is left when something
 * fails.
 */
import { journey, type Journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { leaveForMoment, setDevice } from './harness/device'
import { pauseClock } from './harness/pauseClock'

const cardsOf = ({ page, platform, signIn }: Journey) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name })
  const openTab = async () => {
    await page.getByTestId('tab-more').click()
    await page.getByTestId('tab-cards').click()
  }
  return {
    button,
    openTab,
    async signInWithCards(person: string) {
      await signIn(person)
      await openTab()
    },
    /** What the issuer draws, in its own page. */
    secret: (title: string) => page.frameLocator(`iframe[title="${title}"]`),
    /** Somebody pays at a till. */
    pay: (issuingCard: string, amount: number) =>
      fetch(`${platform.url}/web/issuer/payments`, {
        method: 'POST',
        body: new URLSearchParams({ issuingCard, amount: String(amount) }),
      }),
  }
}

journey('the number of a card and the PIN of another are shown, and gone again', async walk => {
  const { page, platform } = walk
  const { button, secret, signInWithCards } = cardsOf(walk)
  await signInWithCards('manager')
  await button(/^Travel/).click()
  await button('Show details').click()
  await secret('Card details').getByText('4000 0012 3456 4242').waitFor()
  await secret('CVV')
    .getByText(/^\d{3}$/)
    .waitFor()
  await secret('Copy number').getByRole('button', { name: 'Copy' }).press('Enter')
  await page.getByRole('alert').getByText('Card number is copied').waitFor()
  await button('Hide details').click()
  // The first iframe is gone only when none is left, so this covers the number, the CVV and the
  // copy button together.
  await page.locator('iframe').first().waitFor({ state: 'detached' })
  // Shows that a key was really asked for; otherwise its absence from the storage below would say
  // nothing.
  expect(await platform.requests('CreateEphemeralKey')).not.toHaveLength(0)
  await leaveForMoment(page) // only then does the device keep what the app knows
  const stored = await page.evaluate(() => JSON.stringify(localStorage))
  // The card itself has to be stored, or an empty storage would pass the next check too. That one
  // looks for the key and for the number's first eight digits, with or without the space between
  // them.
  expect(stored).toContain('BankingCard:')
  expect(stored).not.toMatch(/ephkey|4000 ?0012/)

  await button('Back').click()
  await button(/^Everyday/).click()
  await button('Show PIN').click()
  await secret('Card PIN')
    .getByText(/^\d{4}$/)
    .waitFor()
  await button('Show PIN').waitFor() // it closes by itself
})

journey('a notification about another card shows that card, and not its number', async walk => {
  const { page } = walk
  const { button, secret, signInWithCards } = cardsOf(walk)
  await signInWithCards('cardholder')
  await button(/^Trade fairs/).click()
  await button('Show details').click()
  await secret('Card details')
    .getByText(/^4000 /)
    .waitFor()
  // The tap comes while the number of another card is open, which is the moment when it could stay
  // on the screen.
  await page.evaluate(() =>
    window.__device?.tapNotification({ identifier: 'paid', data: { url: 'cards/9507' } }),
  )
  await page.getByText('Subscriptions').last().waitFor()
  await button('Show details').waitFor()
  // Only visible frames count, as the card that was left may still be in the page. `count` doesn't
  // wait, so the new card's button is awaited first.
  expect(await page.locator('iframe').filter({ visible: true }).count()).toBe(0)
})

journey('an only card opens at once, says what is left today, and goes into the wallet', async walk => {
  const { page } = walk
  const { button, openTab, pay, signInWithCards } = cardsOf(walk)
  await signInWithCards('employee')
  await page.getByText('€312.5 available').waitFor()
  await button('See card controls').click()
  await page.getByText('All categories').waitFor()
  await button('Back').click()

  await page.getByTestId('tab-home').click()
  // The amount is in cents: €312.50 less €100.50 leaves €212, which is shown without decimals. It
  // is paid while Home is open, so opening the tab again has to bring the new balance.
  await pay('card_3', 10_050)
  await openTab()
  await page.getByText('€212 available').waitFor()

  const wallet = { isSupported: true, cards: {}, result: 'Canceled' }
  // The first attempt is cancelled and must leave the button there for a second one, which
  // succeeds.
  await setDevice(page, { wallet })
  await button('Google Pay').click()
  await setDevice(page, { wallet: { ...wallet, result: 'success' } })
  await button('Google Pay').click()
  await page.getByText('Added to Google Pay').waitFor()
  // The list was skipped on the way in, since there is one card to show, but Back still leads to
  // it.
  await button('Back').click()
  await button(/^Flour/).waitFor()
})

journey('an issuer that never answers leaves the rest of the card usable', async walk => {
  // Installed before the sign-in, so that the app's timers run on the clock that is moved on by a
  // minute below.
  await walk.page.clock.install()
  const { page } = walk
  const { button, signInWithCards } = cardsOf(walk)
  // The handler neither answers, continues nor aborts, so the request stays open for good.
  await page.route('**/issuer/nonces', () => {})
  await signInWithCards('employee')
  await button('Show details').click()
  // The details are still waiting at this point: the controls must open all the same, and hiding
  // and showing must work again afterwards.
  await button('See card controls').click()
  await page.getByText('All categories').waitFor()
  await button('Back').click()
  await button('Hide details').click()
  await button('Show details').click()
  // After a minute the waiting has to end with a message and with the button back, ready for
  // another try.
  await page.clock.fastForward(60_000)
  await page.getByRole('alert').getByText('An error has occurred').waitFor()
  await button('Show details').waitFor()
})

journey('a balance that could not be refreshed is asked for until it is right', async walk => {
  const { page, platform } = walk
  const { openTab, pay, signInWithCards } = cardsOf(walk)
  await page.clock.install()
  await signInWithCards('employee')
  await page.getByText('€312.5 available').waitFor()
  await page.getByTestId('tab-home').click()
  await pay('card_3', 10_050)
  await platform.keepSilent('GetCards')
  // Listening starts before the tab is opened and is awaited afterwards; a request sent in between
  // would otherwise be missed. `postData` is null for requests without a body.
  const isAsked = page.waitForRequest(request => !!request.postData()?.includes('query GetCards'))
  await openTab()
  await isAsked
  // The old balance stays on the screen while the answer is missing. Twenty seconds later the app
  // must have asked again and show €212, which is €312.50 less the €100.50 paid.
  await page.getByText('€312.5 available').waitFor()
  await page.clock.fastForward(20_000)
  await page.getByText('€212 available').waitFor()
})

journey(
  'a PIN whose key is lost can be asked for again, and is gone when people come back to the app',
  async walk => {
    const { page, platform } = walk
    const { button, secret, signInWithCards } = cardsOf(walk)
    await signInWithCards('manager')
    await button(/^Everyday/).click()
    await button('Google Pay').waitFor() // which needs a key of its own
    // The refusal goes to the next key that is asked for. Had the wallet's own request not been
    // over by now, it could have taken the 500, and the PIN would have opened at once.
    await platform.next({ operation: 'CreateEphemeralKey', status: 500 })
    await button('Show PIN').click()
    await button('Try again').click()
    await secret('Card PIN')
      .getByText(/^\d{4}$/)
      .waitFor()
    await page.getByText(/^This window will close/).waitFor()
    // With the clock standing still, the window can't close by its own countdown, so its end below
    // is due to the return to the app.
    await pauseClock(page) // as on a phone, behind another app
    await setDevice(page, { isForeground: false })
    await setDevice(page, { isForeground: true })
    // `owner` is the iframe element itself, which can be awaited as gone; the frame locator only
    // reaches what is inside it.
    await secret('Card PIN').owner().waitFor({ state: 'detached' })
    await page.clock.resume()
  },
  MORNING,
)
