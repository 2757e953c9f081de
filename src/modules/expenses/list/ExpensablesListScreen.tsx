/*
 * Frames the monthly list of expenses with its title, month picker, add button and blank slate.
 * One hook supplies everything: the frame takes the month and the display flags, and the content
 * gets the rest.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'

import { logEvents, useTrackTabScreenView } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { AddSheet } from '../components/AddSheet'
import { Content } from './Content'
import { useData } from './useData'

/** What somebody has spent in a month, and where each expense stands. */
export default observer(function ExpensablesListScreen() {
  const { t } = useTranslation()
  // The sheet is opened through this handle, so opening it needs no state here.
  const sheet = useRef<BottomSheetHandle>(null)
  // Whatever is not picked out by name lands in content and is spread onto the list below. The
  // flag showCTA serves twice: for the add button, and as canAdd for the text of an empty groups
  // tab.
  const { activeMonth, fromMonth, handleActiveMonthChange, isBlank, showCTA, ...content } = useData()
  useTrackTabScreenView(logEvents.pageView.expenses, { context: 'personal' })

  return (
    <ScreenProvider
      title={t('common.expenses')}
      selectableMonth
      activeMonth={activeMonth}
      fromMonth={fromMonth}
      onActiveMonthChange={handleActiveMonthChange}
      ctaTitle={t('screens.expenses_list.cta_title')}
      ctaIcon="add"
      onPressCTA={() => sheet.current?.open()}
      showCTA={showCTA}
      blankSlate={{
        icon: 'wallet',
        title: t('screens.expenses_list.blank_slate.title'),
        description: t('screens.expenses_list.blank_slate.description'),
        isBlank,
      }}
    >
      <Screen withScroll={false}>
        <Content {...content} canAdd={showCTA} />
      </Screen>
      <AddSheet ref={sheet} withGroups={content.expensableGroupsEnabled} />
    </ScreenProvider>
  )
})
