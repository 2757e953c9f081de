export { demoStore } from './demoStore'
