export { inTurn, isTurnTaken } from './inTurn'
export { createSingleton, resetAllSingletonCollections, takeOverStores } from './singletons'
