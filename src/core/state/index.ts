export { createSingleton, resetAllSingletonCollections } from './singletons'
