/*
 * Lists an employee's teams with their names and numbers of members. Pressing one leaves the
 * screen, switches to the employees tab and opens the directory with the team's id.
 */
import { useTranslation } from '@/core/i18n'
import { bottomNavigatorStore, navigationRef, ROUTES, useLeaveScreen } from '@/core/navigation'
import { Avatar } from '@/orlim/atoms/Avatar'
import { ListCard } from '@/orlim/atoms/ListCard'
import { ListRow } from '@/orlim/molecules/ListRow'

import type { EmployeeSettingsModel } from '../records/settings/EmployeeSettingsModel'

interface TeamCardProps {
  name: string
  membersCount: number
  onPress: () => void
}

const TeamCard = ({ name, membersCount, onPress }: TeamCardProps) => {
  const { t } = useTranslation()
  return (
    <ListRow
      leading={<Avatar size="s48" label={name} />}
      title={name}
      subtitle={t('screens.profile.tabs.profile.teams.employees', { numberEmployees: membersCount })}
      onPress={onPress}
    />
  )
}

/** The employee's teams. Each leads to its people, for those who have the directory. */
export function Teams({ employee }: { employee: EmployeeSettingsModel }) {
  const leaveScreen = useLeaveScreen()
  const openTeam = (teamId: number) => {
    const store = bottomNavigatorStore()
    // Looked up before anything moves: without this tab the press does nothing, and the person
    // stays where they are.
    const directory = store.tabs.find(({ id }) => id === 'employees')
    if (!directory) return
    leaveScreen()
    store.setCurrentTab(directory)
    navigationRef.navigate(ROUTES.employeeTab, { screen: ROUTES.employees, params: { teamId } })
  }
  // The fallbacks in `renderItem` stand in for undefined only, as destructuring defaults do; a
  // null would pass through.
  return (
    <ListCard
      items={employee.teams}
      renderItem={({ item: { id = 0, name = '', membersCount = 0 } }) => (
        <TeamCard name={name} membersCount={membersCount} onPress={() => openTeam(id)} />
      )}
    />
  )
}
