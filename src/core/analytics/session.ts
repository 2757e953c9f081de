import { env } from '@/core/config'
import { analytics } from '@/platform/analytics'

export async function initializeAmplitude({ optOut }: { optOut: boolean }): Promise<void> {
  const key = env().amplitudeApiKey
  if (!key) return
  // Without its library the app goes on unmeasured; nobody can do anything about it.
  await analytics.start({ key, optOut }).catch(() => {})
}

export function assignAmplitudeGroup(groupType: string, groupName: string[]): void {
  analytics.setGroup(groupType, groupName)
}
