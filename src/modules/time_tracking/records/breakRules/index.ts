export { useValidateBreakDurationRules } from './useValidateBreakDurationRules'
export { type BreakRuleError, ErrorTypes } from './validateBreakDurationRules'
