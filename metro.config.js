const { getConfig } = require('expo/config')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A module is evaluated when something in it is first used, not when a file that imports it is: the sign-in form needs
// half of them. What has to do something before that stands in `src/shell/root/loadedFirst.ts`.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

const { resolveRequest } = config.resolver
config.resolver.resolveRequest = (context, name, platform) => {
  const resolve = resolveRequest ?? context.resolveRequest
  // The app prints and reads GraphQL documents; it never validates or executes them, so it gets only that part.
  if (name === 'graphql') return resolve(context, 'graphql/language', platform)
  // One copy of it, in today's JavaScript, whether a package asks for it by `import` or by `require`.
  if (/^rxjs\b/.test(name))
    return resolve(
      { ...context, unstable_conditionNames: ['es2015'], unstable_conditionsByPlatform: {} },
      name,
      platform,
    )
  return resolve(context, name, platform)
}

// What is not part of the app never wakes the bundler.
const escaped = __dirname.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
config.resolver.blockList = [new RegExp(`^${escaped}/(sandbox|e2e|dist|build|android)/.*`)]

// The browser bundle carries the app's config inside: a build for other settings must not take it from the cache.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { skipSDKVersionRequirement: true }).exp)

module.exports = config
