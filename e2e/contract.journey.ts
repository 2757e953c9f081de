/*
 * Lets two people read their contracts one after the other on the same page, so that anything left
 * over from the first would show with the second. Each journey signs in, opens the contract
 * through the settings, runs the reading stored under that person's key, signs out and repeats
 * this for the other.
 */
import type { Page } from 'playwright-core'
import { journey, type Journey } from './harness'
import { openSettings, signOut } from './harness/signOut'

const item = (page: Page, label: string) => page.getByTestId('info-card-item').filter({ hasText: label })

/** Waits for a line of the contract, and scrolls to it. */
async function read(page: Page, label: string, value: string) {
  // Label and value must stand in the same item, so a value that belongs to another line does not
  // count.
  const line = item(page, label).filter({ hasText: value })
  await line.scrollIntoViewIfNeeded()
}

async function openContract({ page }: Journey) {
  await openSettings(page)
  // The button is sought under its English and its German name, as one of the readers sees the app
  // in German.
  await page.getByRole('button', { name: /^(Contract|Vertrag)$/ }).click()
}

/** Each opens the own contract and reads it to its end; then the phone goes to the next. */
const readings: Record<string, (page: Page) => Promise<void>> = {
  terms: async page => {
    await page.getByRole('button', { name: 'Try again' }).click()
    await read(page, 'Bonus of the bakery', 'Up to €1,500.5 / every 12 months')
    await page.getByRole('img', { name: 'Monday, Wednesday, Thursday, Friday, Saturday' }).waitFor()
    await read(page, 'Remote contract', 'Yes')
    await read(page, 'Pay group', 'Skilled staff')
  },
  contractless: async page => {
    // "None" alone would not prove enough: there must also be no items, which would remain if the
    // previous person's contract were still shown.
    await page.getByText('None', { exact: true }).waitFor()
    expect(await page.getByTestId('info-card-item').count()).toBe(0)
  },
  french: page => read(page, 'Days per year', '218'),
  portuguese: async page => {
    await read(page, 'Payment frequency', 'Weekly')
    await read(page, 'Workable days', 'M')
  },
  pioneer: async page => {
    await read(page, 'Gross salary', 'R$')
    await read(page, 'Workable days', 'M')
  },
  abroad: async page => {
    await read(page, 'Weihnachtsgratifikation', 'Bis zu €1,000 / alle 12 Monate')
    await read(page, 'Arbeitstage', 'M')
  },
}

for (const [first, second] of [
  ['terms', 'contractless'],
  ['french', 'portuguese'],
  ['pioneer', 'abroad'],
] as const) {
  journey(`"${first}" and then "${second}" read their contract on one phone`, async walk => {
    const { page, platform } = walk
    // Two answers to this operation are lost. Of the six readings, just "terms" has to press "Try
    // again" before its contract appears.
    await platform.loseAnswer('SpanishCurrentReferenceContract', 2)
    await walk.signIn(first)
    await openContract(walk)
    await readings[first]?.(page)
    await page.getByRole('button', { name: 'Back' }).click()
    await signOut(page)
    await walk.signIn(second)
    await openContract(walk)
    await readings[second]?.(page)
  })
}
