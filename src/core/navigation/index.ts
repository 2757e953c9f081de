export { navigationRef } from './navigationRef'
export { ROUTES } from './routes'
