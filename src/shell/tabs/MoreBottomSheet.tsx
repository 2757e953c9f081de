/*
 * Shows the tabs outside the bar as a grid in a sheet and turns a press there into a change of
 * tab. The flag `isOpened` in `bottomSheetStore` drives the sheet: an effect passes it on through
 * the ref, and both a choice and the sheet's own closing clear it. A newly chosen tab is first
 * kept in `bottomNavigatorStore`; then the route behind "More" is opened, and its component goes
 * on to the stored tab.
 */
import { CommonActions } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import {
  bottomNavigatorStore,
  bottomSheetStore,
  navigationRef,
  ROUTES,
  type TabItem,
} from '@/core/navigation'
import { longestWord } from '@/core/text'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors } from '@/orlim/foundations/classicTheme'
import { LARGEST_SHEET, spacing } from '@/orlim/foundations/tokens'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { goBackInTab } from './goBackInTab'
import { sendTabNameSelectedEvent } from './tabEvents'
import { getTabLabel, NavIcon, NavText } from './tabLook'

/**
 * Also the grid's padding, so it comes off the sheet's width twice before the cells are measured.
 */
const INNER_SPACING = 12
/** As wide as the longer labels. */
const LEAST_CELL = 76
/** As wide as a letter of theirs: a word that is too long would be broken anywhere. */
const LETTER = 6.1

/** The tabs that the bar has no room for, in a grid. */
export const MoreBottomSheet = observer(function MoreBottomSheet() {
  const { t } = useTranslation()
  const sheet = useRef<BottomSheetHandle>(null)
  const { isOpened } = bottomSheetStore()
  useEffect(() => {
    if (isOpened) sheet.current?.open()
    else sheet.current?.close()
  }, [isOpened])
  useEffect(() => () => bottomSheetStore().setIsOpened(false), []) // or it would be open when the tabs come back

  const handleChoice = (tab: TabItem) => {
    sendTabNameSelectedEvent(tab.name)
    openTab(tab)
    bottomSheetStore().setIsOpened(false)
  }

  return (
    <BottomSheetComponent
      ref={sheet}
      label={t('common.more')}
      fitContent
      cantExpand
      closeCallback={() => bottomSheetStore().setIsOpened(false)}
    >
      <TabGrid onChoice={handleChoice} />
    </BottomSheetComponent>
  )
})

function openTab(tab: TabItem) {
  const store = bottomNavigatorStore()
  // Nothing is stored for the tab in view: its stack goes back, or stays as it is when already at
  // its first screen.
  if (tab.name === store.currentTabName) return goBackInTab(tab)
  // Has to come before the dispatch, as `CustomMoreBottomTab` reads this name to know where to go.
  store.setCurrentTab(tab)
  navigationRef.dispatch(CommonActions.navigate(ROUTES.moreBottomSheet))
}

const TabGrid = observer(function TabGrid({ onChoice }: { onChoice: (tab: TabItem) => void }) {
  useTranslation() // the labels follow the language
  const { moreTabs, moreTabsPerRow, currentTabName } = bottomNavigatorStore()
  const { width, fontScale } = useWindowDimensions()
  const room = Math.min(width, LARGEST_SHEET) - 2 * INNER_SPACING
  // Larger text gets fewer columns: with 336 of room, font scale 1 allows floor(336 / 76) = 4 and
  // scale 1.5 allows floor(336 / 114) = 2, unless `moreTabsPerRow` is lower.
  const cellsPerRow = Math.min(moreTabsPerRow, Math.floor(room / (LEAST_CELL * fontScale)))
  const cellWidth = Math.floor(room / cellsPerRow) // three thirds may be a hair wider than the whole, and wrap
  return (
    <View style={styles.grid}>
      {moreTabs.map(tab => {
        const isCurrent = tab.name === currentTabName
        // The longest word sets the text size: in a cell 84 wide at font scale 1, 13 letters take
        // 79.3 and stay normal, 14 take 85.4 and turn small. The explicit `undefined` below
        // replaces the limit of 1 that `NavText` puts on font scaling.
        const label = getTabLabel(tab)
        return (
          <Touchable
            key={tab.id}
            testID={`tab-${tab.id}`}
            accessibilityLabel={label}
            aria-selected={isCurrent}
            style={[styles.cell, { width: cellWidth }]}
            onPress={() => onChoice(tab)}
          >
            <NavIcon name={tab.icon} focused={isCurrent} />
            <NavText
              content={label}
              focused={isCurrent}
              isSmall={longestWord(label) * LETTER * fontScale > cellWidth}
              numberOfLines={2}
              maxFontSizeMultiplier={undefined}
            />
          </Touchable>
        )
      })}
    </View>
  )
})

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    padding: INNER_SPACING,
    backgroundColor: colors.white,
  },
  cell: { alignItems: 'center', gap: spacing['3xs'], paddingVertical: 12 },
})
