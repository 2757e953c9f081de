import { useGlobalSearchParams, useRouter } from 'expo-router'
import { useEffect, useRef } from 'react'

import { FormSelector, type FormSelectorProps } from '@/orlim/organisms/form/FormSelector'
import { FormSelectorType } from '@/orlim/organisms/formSelectorType'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useEmployeeNameById } from './useEmployeeNameById'

interface EmployeeSelectorProps extends Pick<
  FormSelectorProps,
  'setValue' | 'label' | 'placeholder' | 'disabled' | 'errorText'
> {
  /** Tells the field from others of its page that wait for an employee too. */
  fieldName: string
  value: number | undefined
  shouldExcludeReportee?: boolean
}

/**
 * Takes the choice that the sheet has left in the route, when it is meant for this field. A followed link can leave one
 * there too, but doesn't know the key with which the field has opened the sheet.
 */
function useChosenEmployee(fieldName: string, onChosen: (id: number) => void) {
  const router = useRouter()
  const key = useRef<string>(undefined)
  const { employeeSelectorFieldName, selectedEmployeeId, employeeSelectorKey } = useGlobalSearchParams()
  const isMine = employeeSelectorFieldName === fieldName
  const chosen = isMine && typeof selectedEmployeeId === 'string' ? selectedEmployeeId : ''
  const take = useEffectEvent((id: string) => {
    router.setParams({ selectedEmployeeId: '' }) // or coming back from any other page would choose them again
    if (key.current && employeeSelectorKey === key.current) onChosen(Number(id))
  })
  useEffect(() => {
    if (chosen) take(chosen)
  }, [chosen])
  return () => (key.current = String(Math.random()))
}

/** A field that is chosen among the company's people. */
export default function EmployeeSelector({
  fieldName,
  shouldExcludeReportee,
  ...props
}: EmployeeSelectorProps) {
  const { value, setValue } = props
  const router = useRouter()
  const name = useEmployeeNameById(value)
  const createKey = useChosenEmployee(fieldName, setValue)
  return (
    <FormSelector
      {...props}
      type={FormSelectorType.List}
      items={value && name ? [{ id: value, title: name }] : []}
      onOpen={() =>
        router.push({
          pathname: '/bottom-sheets/select-employee',
          params: {
            employeeSelectorFieldName: fieldName,
            employeeSelectorKey: createKey(),
            ...(shouldExcludeReportee && { shouldExcludeReportee: '1' }),
          },
        })
      }
    />
  )
}
