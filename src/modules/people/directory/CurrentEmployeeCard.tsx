/*
 * Draws a card for the current employee that leads to their own page. Name, job title and id come
 * from the employee and the picture from the access, so a missing access costs just the picture.
 */
import { StyleSheet } from 'react-native'

import { ROUTES, useStackNavigation } from '@/core/navigation'
import { joinNames } from '@/core/text'
import { useCurrentAccess, useCurrentEmployee } from '@/data/context'
import { Avatar } from '@/orlim/atoms/Avatar'
import { Card } from '@/orlim/atoms/Card'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { ListRow } from '@/orlim/molecules/ListRow'

/** Whoever looks, above everybody else. */
export function CurrentEmployeeCard() {
  const navigation = useStackNavigation()
  const access = useCurrentAccess()
  const employee = useCurrentEmployee()
  // Without an employee there is no card. This return has to stay below the hooks, which must run
  // in the same order at each draw.
  if (!employee) return null
  const { id, preferredName, lastName, fullName, jobTitle } = employee
  return (
    <Card style={styles.card}>
      <ListRow
        leading={<Avatar size="s48" label={fullName} avatarUri={access?.avatar} />}
        title={joinNames(preferredName, lastName)}
        subtitle={jobTitle}
        hasArrow
        onPress={() => navigation.navigate(ROUTES.employeeShow, { employeeId: id })}
      />
    </Card>
  )
}

const styles = StyleSheet.create({ card: { marginBottom: dimensions.s16 } })
