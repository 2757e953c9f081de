export { useFetchBreakSettings, useValidateBreakDurationRules } from './useValidateBreakDurationRules'
export {
  type BreakRuleError,
  type BreakSetting,
  ErrorTypes,
  validateBreakDurationRules,
} from './validateBreakDurationRules'
