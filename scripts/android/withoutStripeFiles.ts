import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins'

const PROVIDER = 'com.reactnativestripesdk.StripeFileProvider'

/** The plugins' types leave file providers out. */
interface Application extends AndroidConfig.Manifest.ManifestApplication {
  provider?: { $: Record<string, string> }[]
}

/**
 * Stripe's file provider, which nothing here uses, claims the same address as the web view's, and Android asks only
 * one of the two: then a page that wants a photo may get none.
 */
const withoutStripeFiles: ConfigPlugin = config =>
  withAndroidManifest(config, mod => {
    const application: Application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults)
    const others = application.provider?.filter(({ $ }) => $['android:name'] !== PROVIDER) ?? []
    application.provider = [...others, { $: { 'android:name': PROVIDER, 'tools:node': 'remove' } }]
    return mod
  })

export default withoutStripeFiles
