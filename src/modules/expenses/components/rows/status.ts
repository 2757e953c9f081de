import { t, type TranslationKey } from '@/core/i18n'
import type { ColorName } from '@/orlim/foundations/classicTheme'

/**
 * How far an expense or a group has come. The first is the app's own; the platform knows more statuses than the others,
 * which have no name here.
 */
const looks = new Map<string, { label: TranslationKey; color: ColorName }>([
  ['uploading', { label: 'screens.expenses.file_status.uploading', color: 'champagne200' }],
  ['approved', { label: 'common.expense.status.approved', color: 'viridian200' }],
  ['rejected', { label: 'common.expense.status.rejected', color: 'radical200' }],
  ['pending', { label: 'common.expense.status.pending', color: 'champagne200' }],
  ['in_payroll', { label: 'common.expense.status.in_payroll', color: 'lime200' }],
  ['paid', { label: 'common.expense.status.paid', color: 'malibu200' }],
  ['draft', { label: 'common.expense.status.draft', color: 'grey400' }],
])

type Status = string | null | undefined

export const tagColor = (status: Status): ColorName => looks.get(status ?? '')?.color ?? 'grey400'

export function tagLabel(status: Status): string {
  const look = looks.get(status ?? '')
  return look ? t(look.label) : ''
}
