export { Settings } from './screens'
