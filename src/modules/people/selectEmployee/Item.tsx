/*
 * Draws one row for an employee, found by id in the Apollo cache, and hands that id back when the
 * row is pressed. It sends no request of its own, so the list's query has to put the fragment's
 * fields in the cache.
 */
import { useFragment } from '@apollo/client/react'

import { joinNames } from '@/core/text'
import { BottomSheetEmployeeFragmentDoc } from '@/data/graphql/generated/fragments/BottomSheetEmployee'
import { ListRow } from '@/orlim/molecules/ListRow'

interface ItemProps {
  employeeId: number
  onPress: (chosen: { employeeId: number }) => void
}

export function Item({ employeeId, onPress }: ItemProps) {
  const { data, complete } = useFragment({
    fragment: BottomSheetEmployeeFragmentDoc,
    fragmentName: 'BottomSheetEmployee',
    from: `EmployeesEmployee:${employeeId}`,
  })
  // An employee whose fields are not all in the cache has no row, rather than one with gaps.
  if (!complete) return null
  const { access, firstName, lastName, preferredName, referenceContract } = data
  return (
    <ListRow
      avatar={{ avatarUri: access?.avatar }}
      title={joinNames(preferredName || firstName, lastName)}
      subtitle={referenceContract?.jobTitle}
      onPress={() => onPress({ employeeId })}
    />
  )
}
