import { useController } from 'react-hook-form'

import EmployeeSelector from '../components/EmployeeSelector'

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
