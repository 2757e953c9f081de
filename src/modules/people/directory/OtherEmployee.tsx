import { ROUTES, useStackNavigation } from '@/core/navigation'
import { ListRow } from '@/orlim/molecules/ListRow'

import type { EmployeeListItemModel } from '../records/employees/EmployeeListItemModel'

export function OtherEmployee({
  id,
  fullName,
  avatar,
}: Pick<EmployeeListItemModel, 'id' | 'fullName' | 'avatar'>) {
  const navigation = useStackNavigation()
  return (
    <ListRow
      avatar={{ avatarUri: avatar }}
      title={fullName}
      hasArrow
      onPress={() => navigation.navigate(ROUTES.employeeShow, { employeeId: id })}
    />
  )
}
