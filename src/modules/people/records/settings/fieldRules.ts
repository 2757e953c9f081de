export { optionalNumber, optionalText, requiredName } from '@/orlim/organisms/form/fieldRules'
