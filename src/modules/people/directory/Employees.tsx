import { useQuery } from '@apollo/client/react'
import { observer } from 'mobx-react-lite'

import { logEvents, useTrackTabScreenView } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { TeamsPolicyDocument } from '@/data/graphql/generated/operations/TeamsPolicy'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { LongList } from '@/orlim/organisms/LongList'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import type { EmployeeListItemModel } from '../records/employees/EmployeeListItemModel'
import { useNewFilters } from '../records/filters/useNewFilters'
import { CurrentEmployeeCard } from './CurrentEmployeeCard'
import { OtherEmployee } from './OtherEmployee'
import { useDirectoryData } from './useDirectoryData'

const renderEmployee = ({ item: { id, fullName, avatar } }: { item: EmployeeListItemModel }) => (
  <OtherEmployee id={id} fullName={fullName} avatar={avatar} />
)

/** Everybody in the company, to be found by name, team, workplace and more. */
export default observer(function Employees() {
  const { t } = useTranslation()
  const data = useDirectoryData()
  const filters = useNewFilters()
  const { data: policy } = useQuery(TeamsPolicyDocument)
  const hasFilters = policy?.teams?._policies?.companySeeTeamsSection?.can ?? false
  useTrackTabScreenView(logEvents.pageView.employees)

  return (
    <ScreenProvider
      title={t('common.people')}
      searchEnabled
      onSearchChange={data.setSearch}
      filters={hasFilters ? filters : undefined}
      activeFilters={data.activeFilters}
      onActiveFiltersChange={data.handleChangeActiveFilters}
    >
      <Screen withScroll={false}>
        <LongList
          items={data.employeesToShow}
          narrowedBy={data.narrowedBy}
          renderItem={renderEmployee}
          top={data.showCurrentEmployee ? <CurrentEmployeeCard /> : undefined}
          isLoading={data.loadingEmployees}
          skeleton={<ListSkeleton start="avatar" rows={16} />}
          empty={
            data.showCurrentEmployee ? undefined : (
              <CenteredMessage content={t('employees_filter.no_results')} />
            )
          }
          hasFailed={data.hasFailed}
          onRefresh={data.onRefresh}
          isRefreshing={data.isRefreshing}
          onEndReached={data.fetchNextPage}
          isLoadingMore={data.loadingNextPage}
        />
      </Screen>
    </ScreenProvider>
  )
})
