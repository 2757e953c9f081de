import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins'

/** What stands in the activity that Expo writes, and what has to stand there. */
const CHANGES = {
  'import android.os.Bundle\n': 'import android.content.Intent\nimport android.os.Bundle\n',
  '    super.onCreate(null)\n  }\n': `    // Made anew, the activity still has the link that it began with, which was opened then.
    if (savedInstanceState != null) intent.data = null
    super.onCreate(null)
  }

  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
}

/**
 * Android keeps the link that a task began with, and hands it out whenever it makes the activity anew: days later, whoever
 * opened the app by its icon would land where that link leads.
 */
const withFreshLinks: ConfigPlugin = config =>
  withMainActivity(config, mod => {
    if (mod.modResults.contents.includes('onNewIntent')) return mod // prebuild has run before
    for (const [before, after] of Object.entries(CHANGES)) {
      if (!mod.modResults.contents.includes(before)) throw new Error(`Expo's MainActivity lacks "${before}"`)
      mod.modResults.contents = mod.modResults.contents.replace(before, after)
    }
    return mod
  })

export default withFreshLinks
