/*
 * Draws one level of folders as rows with two separate press targets, one to select and one to go
 * deeper. It holds no state: the selection comes in as a property and each press reports the next
 * one to the owner. The folder in which the document lies is marked by its text, the selected one
 * by its background, so both can be seen at once.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import type { FolderModel } from '@/data/stores/documents'
import { Button } from '@/orlim/atoms/Button'
import { ListCard } from '@/orlim/atoms/ListCard'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'

export interface ListFolderItem {
  label: string
  /** The folder's id; 0 for none. */
  value: number
  hasSubfolders: boolean
}

interface FolderListItemsProps {
  listFolderItems: readonly ListFolderItem[]
  initialSelectedFolder?: FolderModel
  goToLevel: (folderId: number) => void
  /**
   * Undefined means that nothing is selected; 0 is a selection, namely that of no folder.
   */
  selectFolderValue?: number
  setSelectFolderValue: (value: number | undefined) => void
}

/** A press on a folder selects it, a second one lets it go. Its arrow leads into it. */
export function FolderListItems({
  listFolderItems,
  initialSelectedFolder,
  goToLevel,
  selectFolderValue,
  setSelectFolderValue,
}: FolderListItemsProps) {
  const { t } = useTranslation()
  return (
    <ListCard
      items={listFolderItems}
      renderItem={({ item: { label, value, hasSubfolders } }) => {
        // With selectFolderValue undefined no row matches, not even the one with value 0. If 12 is
        // selected, a press on row 12 reports undefined and a press on row 15 reports 15.
        const isSelected = value === selectFolderValue
        // Without an initial folder, the row with value 0 counts as the current one.
        const isCurrent = value === (initialSelectedFolder?.id ?? 0)
        // The arrow lies beside the touchable, not inside it, so going deeper doesn't select the
        // folder.
        return (
          <View style={[styles.row, isSelected && styles.selected]}>
            <Touchable
              aria-selected={isSelected}
              style={styles.folder}
              onPress={() => setSelectFolderValue(isSelected ? undefined : value)}
            >
              <TextComponent
                fontSize="16"
                fontWeight={isCurrent ? 'medium' : 'regular'}
                color={isCurrent ? 'viridian1200' : 'grey800'}
              >
                {label}
              </TextComponent>
            </Touchable>
            {hasSubfolders && (
              <Button
                variant="transparent"
                icon="chevron-right"
                accessibilityLabel={`${t('common.folders')}, ${label}`}
                onPress={() => goToLevel(value)}
              />
            )}
          </View>
        )
      }}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: dimensions.s48 },
  selected: { backgroundColor: colors.viridian200 },
  folder: {
    flex: 1,
    justifyContent: 'center',
    minHeight: dimensions.s48,
    paddingHorizontal: dimensions.s16,
    paddingVertical: dimensions.s12,
  },
})
