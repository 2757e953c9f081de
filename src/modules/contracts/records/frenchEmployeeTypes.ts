/*
 * Turns the employee type of a French contract into its translated label, by way of a fixed list
 * of known values.
 */
import { t } from '@/core/i18n'

const FRENCH_EMPLOYEE_TYPES = [
  'employee',
  'interim',
  'freelance',
  'agent_de_maitrise',
  'apprenti',
  'article_36',
  'cadres',
  'dirigeant',
  'etam',
  'ouvriers',
  'saisonnier',
  'vrp',
  'contrat_professionnalisation',
  'extra',
  'stagiaire',
] as const

/** Nothing for one that French contracts don't know. */
export function getFrEmployeeTypeLabelByValue(value: string | null | undefined): string | undefined {
  // Finding it in the list narrows a free string to the literals that the translation key is built
  // from.
  const type = FRENCH_EMPLOYEE_TYPES.find(each => each === value)
  return type && t(`contracts.fr_employee_types.${type}`)
}
