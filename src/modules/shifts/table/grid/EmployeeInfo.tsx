/*
 * Shows whose row it is in a cell of the given width: the avatar, which opens the employee's
 * screen when pressed, and beside it the name if there is room for it.
 */
import { memo } from 'react'
import { StyleSheet } from 'react-native'

import { ROUTES, useStackNavigation } from '@/core/navigation'
import { Avatar } from '@/orlim/atoms/Avatar'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors, dimensions, zIndexes } from '@/orlim/foundations/classicTheme'
import { StandingColumn } from '@/platform/sidewaysScroll'

interface EmployeeInfoProps {
  /**
   * Has to read as a number, since the route takes one: "42" is passed on as 42, while other text
   * would become NaN.
   */
  employeeId: string
  name: string
  avatar: string
  width: number
  /**
   * Decides only whether the name is drawn. The width doesn't follow from it, so the caller has to
   * change both together.
   */
  expanded: boolean
}

/** Whose row it is. The picture leads to the colleague. */
export const EmployeeInfo = memo(function EmployeeInfo({
  employeeId,
  name,
  avatar,
  width,
  expanded,
}: EmployeeInfoProps) {
  const navigation = useStackNavigation()
  return (
    <StandingColumn style={[styles.info, { width }]}>
      <Avatar
        size="s32"
        label={name}
        avatarUri={avatar}
        onPress={() => navigation.navigate(ROUTES.employeeShow, { employeeId: Number(employeeId) })}
      />
      {expanded && (
        <TextComponent fontWeight="medium" color="grey800" numberOfLines={2} style={styles.name}>
          {name}
        </TextComponent>
      )}
    </StandingColumn>
  )
})

const styles = StyleSheet.create({
  info: {
    zIndex: zIndexes.z_50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s12,
    paddingHorizontal: dimensions.s16,
    borderRightWidth: 1,
    borderColor: colors.grey200,
    backgroundColor: colors.white,
  },
  name: { flex: 1 },
})
