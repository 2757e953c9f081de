import { getApiKey } from './getApiKey'
import { GoogleService } from './GoogleService'

export interface Route {
  latOrigin: number
  lonOrigin: number
  latDestination: number
  lonDestination: number
  roundTrip?: boolean
  /** "mi" are miles, anything else kilometres. */
  units?: string | null
}

const METRES = { mi: 1609.34708789, km: 1000 }

export const metresOf = (units: string | null | undefined) => (units === 'mi' ? METRES.mi : METRES.km)

/** How far it is by road, in the unit asked for. Nothing without a key; it rejects when there is no road. */
export async function distance({ units, roundTrip = false, ...route }: Route): Promise<number | undefined> {
  const key = await getApiKey()
  if (!key) return undefined
  const from = { latitude: route.latOrigin, longitude: route.lonOrigin }
  const to = { latitude: route.latDestination, longitude: route.lonDestination }
  const answer = await GoogleService.calculateDistance({ key, from, to })
  const metres = answer.rows?.[0]?.elements?.[0]?.distance?.value
  if (metres === undefined) throw new Error('There is no road between these places')
  return (metres * (roundTrip ? 2 : 1)) / metresOf(units)
}
