export { AutofillModal } from './AutofillModal'
export { useCanAutofill } from './useCanAutofill'
