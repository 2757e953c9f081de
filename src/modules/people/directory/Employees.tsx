import { observer } from 'mobx-react-lite'

import { logEvents, useTrackTabScreenView } from '@/core/analytics'
import { useOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useAnswer } from '@/data/graphql'
import { TeamsPolicyDocument } from '@/data/graphql/generated/operations/TeamsPolicy'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useNewFilters } from '../records/filters/useNewFilters'
import { Colleagues } from './Colleagues'
import { useDirectoryFilter, useFilterEnd } from './useDirectoryFilter'

/** Everybody in the company, to be found by name, team, workplace and more. */
export default observer(function Employees() {
  const { t } = useTranslation()
  const { listed, setSearch, activeFilters, handleChangeActiveFilters, endFilter } = useDirectoryFilter()
  const filters = useNewFilters()
  // With the filters that they decide on, the list would jump down under somebody's finger.
  const {
    data: policy,
    loading: isHeaderUnknown,
    ...rights
  } = useAnswer(TeamsPolicyDocument, { variables: {} })
  useOnReturn(() => rights.hasFailed && rights.retry()) // people can be found without the filters meanwhile
  const hasFilters = policy?.teams?._policies?.companySeeTeamsSection?.can ?? false
  useFilterEnd(hasFilters, endFilter)
  useTrackTabScreenView(logEvents.pageView.employees)

  return (
    <ScreenProvider
      title={t('common.people')}
      searchEnabled
      onSearchChange={setSearch}
      filters={hasFilters ? filters : undefined}
      activeFilters={activeFilters}
      onActiveFiltersChange={handleChangeActiveFilters}
    >
      <Screen withScroll={false}>
        <Colleagues {...listed} isHeldBack={isHeaderUnknown} />
      </Screen>
    </ScreenProvider>
  )
})
