/*
 * Puts a colleague's avatar, name and job title on a card and hands the facts beneath them to
 * EmployeeInfo. It draws on two records of the same person: the detail model gives names, contact
 * data and teams, the REST record gives the location and is what rights are checked against.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { Avatar } from '@/orlim/atoms/Avatar'
import { Card } from '@/orlim/atoms/Card'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { EmployeeInfo } from './EmployeeInfo'
import { Header } from './parts'
import type { useEmployeeShowData } from './useEmployeeShowData'

type Shown = Pick<ReturnType<typeof useEmployeeShowData>, 'customFieldValues' | 'canSeePersonalInfo'> & {
  /**
   * The hook may give either record as undefined. NonNullable makes the caller check both first,
   * as EmployeeShow does with isShown.
   */
  [Known in 'employee' | 'oldEmployee']: NonNullable<ReturnType<typeof useEmployeeShowData>[Known]>
}

export const EmployeeShowContent = observer(function EmployeeShowContent({
  employee,
  oldEmployee,
  ...rest
}: Shown) {
  // The names shift here: what EmployeeInfo calls employee is oldEmployee, the REST record, and
  // not the employee of this component.
  return (
    <Card>
      <View style={styles.avatar}>
        <Avatar
          size="s80"
          label={employee.fullName}
          avatarUri={employee.avatar}
          fullSize={employee.avatarFullSize}
        />
      </View>
      <Header title={employee.fullName} subtitle={employee.jobTitle} />
      <EmployeeInfo
        {...rest}
        employee={oldEmployee}
        email={employee.email}
        firstName={employee.firstName}
        lastName={employee.lastName}
        preferredName={employee.preferredName}
        phoneNumber={employee.phoneNumber}
        location={oldEmployee.location?.name}
        gender={employee.displayGender}
        dob={employee.displayDOB}
        managerFullname={employee.managerName}
        teams={employee.displayTeams}
      />
    </Card>
  )
})

const styles = StyleSheet.create({
  avatar: { alignItems: 'center', paddingTop: dimensions.s24, paddingBottom: dimensions.s16 },
})
