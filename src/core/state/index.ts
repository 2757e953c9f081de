export { inTurn } from './inTurn'
export { createSingleton, resetAllSingletonCollections, takeOverStores } from './singletons'
