export { createSingleton, resetAllSingletonCollections, takeOverStores } from './singletons'
