const { getConfig } = require('expo/config')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// Drawings are imported as components, not as picture addresses.
config.transformer.babelTransformerPath = require.resolve('react-native-svg-transformer/expo')
config.resolver.assetExts = config.resolver.assetExts.filter(ext => ext !== 'svg')
config.resolver.sourceExts = [...config.resolver.sourceExts, 'svg']

// The app prints and reads GraphQL documents; it never validates or executes them, so it gets only that part.
const { resolveRequest } = config.resolver
config.resolver.resolveRequest = (context, name, platform) =>
  (resolveRequest ?? context.resolveRequest)(
    context,
    name === 'graphql' ? 'graphql/language' : name,
    platform,
  )

// What is not part of the app never wakes the bundler.
const escaped = __dirname.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
config.resolver.blockList = [new RegExp(`^${escaped}/(sandbox|e2e|dist|build|android)/.*`)]

// The browser bundle carries the app's config inside: a build for other settings must not take it from the cache.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { skipSDKVersionRequirement: true }).exp)

module.exports = config
