export { type DemoLink, offerDemo } from './demoLink'
export { demoStore } from './demoStore'
export { promptFinishDemo } from './prompts'
