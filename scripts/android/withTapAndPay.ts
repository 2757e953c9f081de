import { pathToFileURL } from 'node:url'
import { type ConfigPlugin, withGradleProperties } from 'expo/config-plugins'

/** Expo reads the first; our own module's build.gradle asks for Google's library where the second is there. */
const KEYS = { repositories: 'android.extraMavenRepos', isIncluded: 'quorvelle.tapAndPay' }

/**
 * Google hands the library that puts cards into its wallet to card issuers only, as a folder with a Maven repository.
 * Gradle sees no setting of ours, so this tells it where the folder is, or that there is none.
 */
const withTapAndPay: ConfigPlugin<{ folder?: string }> = (config, { folder }) =>
  withGradleProperties(config, ({ modResults, ...mod }) => {
    const others = modResults.filter(
      item => item.type !== 'property' || !Object.values(KEYS).includes(item.key),
    )
    if (!folder) return { ...mod, modResults: others }
    const property = (key: string, value: string) => ({ type: 'property' as const, key, value })
    return {
      ...mod,
      modResults: [
        ...others,
        property(KEYS.repositories, JSON.stringify([{ url: pathToFileURL(folder).href }])),
        property(KEYS.isIncluded, 'true'),
      ],
    }
  })

export default withTapAndPay
