/**
 * Lets Metro bundle this folder's app with packages from the `node_modules` three levels up.
 */
const { resolve } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const packages = resolve(__dirname, '../../../node_modules')
const config = getDefaultConfig(__dirname)
config.watchFolders = [packages]
config.resolver.nodeModulesPaths = [packages]

module.exports = config
