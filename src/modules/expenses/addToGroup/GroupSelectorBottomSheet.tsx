/*
 * Shows a searchable list of groups in a bottom sheet, with a button for a new one below it. The
 * parent opens the sheet through the ref. Picking a group and asking for a new one both end in
 * closeWith, which tidies up and closes before it reports the decision. Only the search text is
 * kept here; the selection belongs to the parent.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { matchText } from '@/core/text'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { SearchInput } from '@/orlim/molecules/SearchInput'
import { SelectableListItem } from '@/orlim/molecules/SelectableListItem'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { useSheetParts } from '@/orlim/organisms/sheets/sheetParts'
import { useScreenHeight } from '@/platform/screenSize'

import type { KnownGroup } from './useGroupChoice'

interface GroupListProps {
  groups: readonly KnownGroup[]
  selected?: number
  onSelect: (group: KnownGroup) => void
}

function GroupList({ groups, selected, onSelect }: GroupListProps) {
  const { ScrollView } = useSheetParts()
  // Half the screen less 100 caps the list, so a height of 800 leaves it 300 and longer lists
  // scroll. Taps are handled while the keyboard is up; otherwise the first tap after a search
  // would only dismiss it.
  const maxHeight = useScreenHeight() / 2 - 100
  return (
    <ScrollView style={[styles.list, { maxHeight }]} keyboardShouldPersistTaps="handled">
      {groups.map(group => (
        <SelectableListItem
          key={group.id}
          value={group}
          title={group.name ?? ''}
          selected={group.id === selected}
          onSelected={onSelect}
        />
      ))}
    </ScrollView>
  )
}

interface GroupSelectorBottomSheetProps extends GroupListProps {
  ref?: Ref<BottomSheetHandle>
  onCreate: () => void
}

/** Offers the groups that an expense can join, and a new one. */
export function GroupSelectorBottomSheet({
  ref,
  groups,
  selected,
  onSelect,
  onCreate,
}: GroupSelectorBottomSheetProps) {
  const { t } = useTranslation()
  const sheet = useRef<BottomSheetHandle>(null)
  const [search, setSearch] = useState('')
  // The parent's handle passes on to the inner sheet. The empty dependency list is enough because
  // sheet.current is read at each call, not when the handle is made.
  useImperativeHandle(
    ref,
    () => ({ open: () => sheet.current?.open(), close: () => sheet.current?.close() }),
    [],
  )

  // The search is cleared because this state outlives the closing, and the next opening would
  // otherwise start with a filtered list. The decision comes last, when the sheet has already been
  // told to close.
  const closeWith = (decide: () => void) => {
    Keyboard.dismiss()
    setSearch('')
    sheet.current?.close()
    decide()
  }
  return (
    <BottomSheetComponent ref={sheet} fitContent cantExpand keyboardBehavior="fillParent">
      <View style={styles.content}>
        <TextComponent accessibilityRole="header" fontSize="16" fontWeight="semibold">
          {t('screens.expenses_group.add_to_group.groups')}
        </TextComponent>
        <SearchInput search={search} setSearch={setSearch} />
        <GroupList
          groups={groups.filter(({ name }) => matchText(search, name ?? ''))}
          selected={selected}
          onSelect={group => closeWith(() => onSelect(group))}
        />
        <Button
          variant="dashed"
          icon="add"
          title={t('screens.expenses_group.add_to_group.new_group')}
          onPress={() => closeWith(onCreate)}
        />
      </View>
    </BottomSheetComponent>
  )
}

/**
 * The negative margin cancels the padding of 16 around the content, so the rows reach the edges of
 * the sheet.
 */
const styles = StyleSheet.create({
  content: { gap: dimensions.s12, padding: dimensions.s16 },
  list: { marginHorizontal: -dimensions.s16 },
})
