/*
 * Looks an employee up by id and shows picture, name and, if there is one, job title. Tapping the
 * picture opens that employee's screen. As the only prop is a number, memo spares a redraw when
 * the parent renders again with the same id.
 */
import { memo } from 'react'
import { View } from 'react-native'

import { ROUTES, useStackNavigation } from '@/core/navigation'
import { useShiftEmployee } from '@/modules/people'
import { Avatar } from '@/orlim/atoms/Avatar'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

/** Whose shift it is. The picture leads to the colleague. */
export const EmployeeDetails = memo(function EmployeeDetails({ employeeId }: { employeeId: number }) {
  const navigation = useStackNavigation()
  const { employee } = useShiftEmployee(employeeId)
  // Without an employee nothing is drawn, so the surroundings must do without it. The return has
  // to stay below the hooks, which must run on every render.
  if (!employee) return null
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: dimensions.s12 }}>
      <Avatar
        label={employee.fullName}
        avatarUri={employee.avatar}
        size="s48"
        onPress={() => navigation.navigate(ROUTES.employeeShow, { employeeId })}
      />
      <View style={{ flex: 1 }}>
        <TextComponent fontWeight="medium" numberOfLines={1}>
          {employee.fullName}
        </TextComponent>
        {!!employee.jobTitle && (
          <TextComponent color="grey750" numberOfLines={1}>
            {employee.jobTitle}
          </TextComponent>
        )}
      </View>
    </View>
  )
})
