import { signIn } from '~/sandbox/testClient'

interface Entry {
  date: string
  clock_in: string
  clock_out: string | null
  minutes: number
  workable: boolean
  source: string
  location_type: string | null
  workplace_id: number | null
}

/** What the platform has written down for somebody on a day, asked without the app. */
export async function readTimesheet(platformUrl: string, person: string, date: string): Promise<Entry[]> {
  const client = await signIn(platformUrl, person)
  return (await client.get(`/attendance/shifts?date=${date}`)).body
}
