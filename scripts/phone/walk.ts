import type { Phone } from './startPhone'

/** What every walk goes through: each step is told with the seconds that it took. */
export interface Walk {
  /** Starts the app, as it was left last, by its icon or by a link. */
  start: (link?: string) => Phone
  step: (name: string, action: () => Promise<unknown>) => Promise<void>
}

export async function walk({ start, step }: Walk) {
  const phone = start()
  const { press, see, type } = phone

  await step('sign in', async () => {
    await type('Email address', 'employee@quorvelle.test')
    await type('Password', 'quorvelle')
    await press('Log in')
    await press('Skip for now') // reminders
  })
  await step('clock in and out', async () => {
    await press('Clock in')
    await press('Skip for now')
    await press('Clock out')
    await see('Clock in')
  })
}
