/*
 * Builds the form section around one numeric field, filled from the employee's irpf. The hook asks
 * the policies about that employee, then reads the verdict from the same store while rendering, so
 * what the request itself resolves to isn't looked at. The question travels along in the section,
 * so that whoever draws it can tell how asking went.
 */
import { useMemo } from 'react'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { unlessRefused } from '@/data/http'
import { policyAuthorizationsStore } from '@/data/rights'
import { optionalPercentage } from '@/orlim/organisms/form/fieldRules'

import type { PersonalSection, SectionParams } from './types'

export const payrollSchema = { payrollInformationType: optionalPercentage }

const SEE_IRPF = 'employees.irpf'

/** Hidden until the platform says that the tax withholding may be seen. For observers. */
export function useFormPayroll({
  currentEmployee,
  canEditPersonal: enabled,
  visible = true,
}: Pick<SectionParams, 'currentEmployee' | 'canEditPersonal' | 'visible'>): PersonalSection {
  const { t } = useTranslation()
  const policies = policyAuthorizationsStore()
  const question = useAsyncData(
    () => unlessRefused(policies.authorizePolicies(SEE_IRPF, [currentEmployee])),
    [currentEmployee.id],
  )
  // Two conditions follow from this. The section shows when the policy allows it or when asking
  // has failed, the field when it is allowed. After a failure there is thus a heading without the
  // field.
  const canSee = policies.for(SEE_IRPF, currentEmployee)
  const { irpf } = currentEmployee
  const defaultValues = useMemo(() => ({ payrollInformationType: irpf }), [irpf])
  return {
    defaultValues,
    formSection: {
      title: t('screens.profile.tabs.personal.payroll_information.title'),
      description: t('screens.profile.tabs.personal.payroll_information.description'),
      visible: visible && (canSee || question.hasFailed),
      questions: [question],
      fields: [
        {
          type: 'numeric',
          name: 'payrollInformationType',
          label: t('screens.profile.tabs.personal.payroll_information.type'),
          enabled,
          visible: canSee,
        },
      ],
    },
  }
}
