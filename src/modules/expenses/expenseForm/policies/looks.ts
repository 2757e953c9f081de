import type { TranslationKey } from '@/core/i18n'
import { baseColors } from '@/orlim/foundations/baseTheme'

/** How each result looks, in the form and on its sheet. What is not applicable is never drawn. */
const spendingPoliciesInfoByStatus = {
  within_policy: {
    icon: 'thumbs-up',
    variant: 'success',
    color: 'lime1000',
    backgroundColor: baseColors.lime200,
    text: 'screens.expenses.spending_policies_banner.description.within_policy',
  },
  out_of_policy: {
    icon: 'info-circle-line',
    variant: 'error',
    color: 'radical1000',
    backgroundColor: baseColors.radical100,
    text: 'screens.expenses.spending_policies_banner.description.out_of_policy',
  },
} as const satisfies Record<string, { text: TranslationKey; [detail: string]: string }>

export const getPolicyLook = (status: string | undefined) =>
  status === 'within_policy' || status === 'out_of_policy' ? spendingPoliciesInfoByStatus[status] : undefined
