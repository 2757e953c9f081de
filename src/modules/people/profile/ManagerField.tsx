import { useController } from 'react-hook-form'

import { lateComponent } from '@/core/hooks'

// As for other features: a part that some load at once and others late would have to be there from the start.
const EmployeeSelector = lateComponent(() => import('../components/EmployeeSelector'))

/** Coming after the form, the field would push what lies below it. */
export const preloadManagerField = () => EmployeeSelector.preload()

interface ManagerFieldProps {
  /** As the surrounding form calls it. */
  name: string
  label: string
  disabled: boolean
}

export function ManagerField({ name, ...props }: ManagerFieldProps) {
  const { field, fieldState } = useController({ name })
  return (
    <EmployeeSelector
      {...props}
      fieldName={name}
      shouldExcludeReportee
      value={field.value}
      setValue={field.onChange}
      errorText={fieldState.error?.message}
    />
  )
}
