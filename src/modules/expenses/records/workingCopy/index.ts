export { loadForm, PROJECT_FEATURES, type FormFacts } from './loadForm'
export { optionsBelow } from './startUp'
export type { WorkingCopy } from './WorkingCopy'
export { WorkingCopyStore, workingCopyStore } from './workingCopyStore'
