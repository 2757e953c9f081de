import { memo } from 'react'

import { ROUTES, useStackNavigation } from '@/core/navigation'
import { ListRow } from '@/orlim/molecules/ListRow'

import type { EmployeeListItemModel } from '../records/employees/EmployeeListItemModel'

type OtherEmployeeProps = Pick<EmployeeListItemModel, 'id' | 'fullName' | 'avatar'>

/** Each page that arrives draws the list anew. Those who are there already stay as they are. */
export const OtherEmployee = memo(function OtherEmployee({ id, fullName, avatar }: OtherEmployeeProps) {
  const navigation = useStackNavigation()
  return (
    <ListRow
      avatar={{ avatarUri: avatar }}
      title={fullName}
      hasArrow
      onPress={() => navigation.navigate(ROUTES.employeeShow, { employeeId: id })}
    />
  )
})
