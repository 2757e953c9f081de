import { hasSucceeded } from '@/data/http'
import type { SettingsModel } from '@/data/stores/settings'

import { useTask } from './useTask'

/** Shows a changed setting at once, and takes it back when the platform doesn't. */
export function useSaveSettings(settings: SettingsModel) {
  const { run } = useTask()
  return async (changes: ReturnType<SettingsModel['toJS']>) => {
    settings.set(changes)
    const isSaved = await run(async () => {
      const answer = await settings.save(changes, { patch: true })
      if (!hasSucceeded(answer)) throw new Error('The settings were not saved')
    })
    if (!isSaved) settings.discardChanges()
  }
}
