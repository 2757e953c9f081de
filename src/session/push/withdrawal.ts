import { getBecomeAccessId, getPushAddress } from '@/core/storage'
import { getCurrentCompanyId } from '@/data/context'
import { companyStore } from '@/data/stores/people'
import { notifications } from '@/platform/notifications'

/** Sends a request in the session of whoever leaves, which the rest of the app has forgotten by then. */
type Tell = (method: 'GET' | 'POST' | 'PATCH', path: string, body?: object) => Promise<{ data: unknown }>

interface PushRecord {
  id?: number
  expo_push_notifications_token?: string | null
}

/** What this phone has told the platform last. On a slow line, somebody may leave before that has been answered. */
let registration: Promise<unknown> | undefined

let underway: Promise<unknown> | undefined

/** Has messages pushed to this phone, by a change of the person's record. */
export async function register(answer: Promise<unknown>): Promise<void> {
  registration = answer
  await answer
}

/**
 * Plans how the platform stops pushing this person's messages to this phone, where the next one would read them. Each
 * company that they work for has a record with the phone's address, which is emptied; the session has to select the company
 * first. A record with another phone's address keeps it. Staff who act as somebody else have nothing to withdraw.
 */
export async function planWithdrawal(): Promise<((tell: Tell) => Promise<void>) | undefined> {
  const address = await getPushAddress()
  if (!address || (await getBecomeAccessId())) return undefined
  const here = getCurrentCompanyId()
  const elsewhere = companyStore().models.flatMap(({ id }) => (id && id !== here ? [id] : []))

  return tell => {
    const goTo = (company: number | undefined) => tell('POST', `companies/${company}/select_current`)
    const emptyRecord = async () => {
      const { data } = await tell('GET', 'mobile/settings')
      const records: PushRecord[] = Array.isArray(data) ? data : []
      for (const record of records) {
        if (record.expo_push_notifications_token !== address) continue
        await tell('PATCH', `mobile/settings/${record.id}`, { expo_push_notifications_token: null })
      }
    }
    const withdraw = async () => {
      await registration?.catch(() => {})
      await emptyRecord().catch(() => {}) // the others may still answer
      for (const company of elsewhere)
        await goTo(company)
          .then(emptyRecord)
          .catch(() => {})
      if (elsewhere.length > 0) await goTo(here).catch(() => {}) // where the person goes on next time
    }
    const end = withdraw()
    underway = Promise.all([underway, end]) // that of the person before may still run
    return end
  }
}

/**
 * Resolves once no address is being withdrawn any more. Answers whether one was since the last call: a record that was
 * loaded before that still shows the address.
 */
export async function untilWithdrawn(): Promise<boolean> {
  const latest = underway
  await latest
  if (underway === latest) underway = undefined
  return latest !== undefined
}

/** Takes what has been shown out of the phone's tray. */
export async function emptyTray(): Promise<void> {
  const shown = await notifications.getDelivered()
  await Promise.all(shown.map(({ identifier }) => notifications.dismiss(identifier)))
}
