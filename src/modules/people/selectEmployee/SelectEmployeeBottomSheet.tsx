/*
 * Lays out a bottom sheet with a title or a search box, a row of filters and a long list of
 * people. The outer component deals with the sheet alone, its handle and its closing, while
 * `Choices` holds all that is shown inside. `useData` supplies the ids, the search text and the
 * states of the list, and a press on a row goes straight up through `onSelect`. Nothing here
 * closes the sheet after a choice: its owner does that through the handle.
 */
import { type Ref, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { SearchInput } from '@/orlim/molecules/SearchInput'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { HeaderFilters } from '@/orlim/organisms/header/HeaderFilters'
import { LongList } from '@/orlim/organisms/LongList'

import { useNewFilters } from '../records/filters/useNewFilters'
import { Item } from './Item'
import { type SelectEmployeeParams, useData } from './useData'

interface SelectEmployeeBottomSheetProps {
  /**
   * Lets the owner open and close the sheet, as `SelectEmployeeBS` does on mounting and after a
   * choice.
   */
  innerRef: Ref<BottomSheetHandle>
  params: SelectEmployeeParams
  onSelect: (chosen: { employeeId: number }) => void
  onClose: () => void
}

/** The company's people, to choose one of them. Whoever looks is not in the list. */
export function SelectEmployeeBottomSheet({ innerRef, onClose, ...choices }: SelectEmployeeBottomSheetProps) {
  return (
    <BottomSheetComponent ref={innerRef} high flatList closeCallback={onClose}>
      <Choices {...choices} />
    </BottomSheetComponent>
  )
}

/**
 * The active filter is not kept here: it comes from `params`, so a pressed filter is marked only
 * once the parameters of the route have changed.
 */
function Choices({ params, onSelect }: Pick<SelectEmployeeBottomSheetProps, 'params' | 'onSelect'>) {
  const { t } = useTranslation()
  const filters = useNewFilters()
  const data = useData(params)
  const [isSearching, setIsSearching] = useState(false)
  // Leaving the search empties its text as well, or the list would stay narrowed by words that no
  // box shows any more.
  const stopSearching = () => {
    setIsSearching(false)
    data.setSearch('')
  }

  return (
    <View style={styles.content}>
      <View style={styles.top}>
        {isSearching ? (
          <View style={styles.wide}>
            <SearchInput
              autoFocus
              alwaysShowCancel
              search={data.search}
              setSearch={data.setSearch}
              onPressCancel={stopSearching}
            />
          </View>
        ) : (
          <>
            <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" style={styles.wide}>
              {t('screens.select_employee_bottom_sheet.title')}
            </TextComponent>
            <Button variant="transparent" size="400" icon="search" onPress={() => setIsSearching(true)} />
          </>
        )}
      </View>
      <HeaderFilters
        items={filters}
        activeFilterId={data.activeEmployeeFilter}
        onPressItem={data.handlePressFilterItem}
      />
      <View style={styles.list}>
        <LongList
          items={data.employeeIds}
          narrowedBy={data.narrowedBy}
          renderItem={({ item }) => <Item employeeId={item} onPress={onSelect} />}
          isLoading={data.loading}
          skeleton={<ListSkeleton start="avatar" hasSubtitle rows={16} />}
          empty={<CenteredMessage content={t('employees_filter.no_results')} />}
          hasFailed={data.hasFailed}
          onRefresh={data.refresh}
          isRefreshing={data.refreshing}
          nextPage={data.nextPage}
        />
      </View>
    </View>
  )
}

/**
 * With `flex: 1` on both `content` and `list`, the list gets whatever height the top row and the
 * filters leave. In the top row, `wide` does the same for the width beside the search button.
 */
const styles = StyleSheet.create({
  content: { flex: 1 },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: dimensions.s48,
    paddingHorizontal: dimensions.s16,
  },
  wide: { flex: 1 },
  list: { flex: 1, marginTop: dimensions.s8 },
})
