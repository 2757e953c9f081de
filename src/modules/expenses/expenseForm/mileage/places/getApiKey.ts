import { getGooglePlacesApiKey, setGooglePlacesApiKey } from '@/core/storage'
import { hasSucceeded } from '@/data/http'
import { ConstantModel } from '@/data/stores/constants'

const constant = new ConstantModel({ id: 'public_mobile_google_maps_api_key' })

/** What the map services know the app by; an empty text when there is none. The platform is asked once for it. */
export async function getApiKey(): Promise<string> {
  const stored = await getGooglePlacesApiKey()
  if (stored) return stored
  try {
    const answer = await constant.fetch()
    const key = hasSucceeded(answer) ? answer.value : undefined
    if (key) void setGooglePlacesApiKey(key)
    return key ?? ''
  } catch {
    return ''
  }
}
