/*
 * Lists the spaces as rows and opens the chosen one. Fetching, refreshing and following a link are
 * left to hooks, whose flags drive the placeholder and the pull to refresh. The title is worked
 * out here and travels with the space, so the next screen shows it without a lookup of its own.
 */
import { observer } from 'mobx-react-lite'

import { logEvents, useTrackTabScreenView } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { showInternalCompanyDocuments, showPublicCompanyDocuments } from '@/data/availability'
import { ListCard } from '@/orlim/atoms/ListCard'
import { ListRow } from '@/orlim/molecules/ListRow'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { SPACES, spaceTitle } from '../records/spaces'
import { RowsPlaceholder } from './RowsPlaceholder'
import { useData } from './useData'
import { useLink } from './useLink'

/** The shelves that somebody may look at. */
export default observer(function DocumentsScreen() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { isFetching, isRefreshing, onRefresh } = useData()
  useTrackTabScreenView(logEvents.pageView.documents)
  useLink()

  // The personal space is present for everybody and stands first; each company space joins only if
  // its check allows it. Somebody with public but no internal documents gets two rows, and the
  // placeholder shows two as well, since it takes its number from this list.
  const spaces = [
    SPACES.EMPLOYEE_MY_DOCUMENTS,
    ...(showPublicCompanyDocuments() ? [SPACES.COMPANY_PUBLIC] : []),
    ...(showInternalCompanyDocuments() ? [SPACES.COMPANY_INTERNAL] : []),
  ]

  return (
    <ScreenProvider title={t('common.documents')}>
      <Screen
        loading={isFetching}
        skeleton={<RowsPlaceholder rows={spaces.length} />}
        onRefresh={onRefresh}
        isRefreshing={isRefreshing}
      >
        <ListCard
          header={t('screens.documents.spaces')}
          items={spaces}
          renderItem={({ item: space }) => (
            <ListRow
              icon="mobile-documents"
              iconColor="grey800"
              title={spaceTitle(space)}
              titleProps={{ numberOfLines: 2 }}
              hasArrow
              onPress={() =>
                navigation.push(ROUTES.documentsInSpace, { space, spaceTitle: spaceTitle(space) })
              }
            />
          )}
        />
      </Screen>
    </ScreenProvider>
  )
})
