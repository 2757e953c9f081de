import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins'

/**
 * A keyboard has arrow keys, a way to navigate. Whenever one connects or falls asleep, Android would make the activity
 * anew, and what was typed would be gone.
 */
const withKeyboards: ConfigPlugin = config =>
  withAndroidManifest(config, mod => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults)
    const changes = activity['android:configChanges']?.split('|') ?? []
    activity['android:configChanges'] = [...new Set([...changes, 'navigation'])].join('|')
    return mod
  })

export default withKeyboards
