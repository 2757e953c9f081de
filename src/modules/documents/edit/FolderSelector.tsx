/*
 * Shows one level of folders with a way back above it and a submit button below it. The selection
 * lives here until it is submitted; the level itself belongs to the owner, which is asked to
 * change it through goToLevel. Leaving a level therefore drops the selection only because the
 * owner mounts this component anew under another key.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import type { FolderModel } from '@/data/stores/documents'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { screenDimens, spacing } from '@/orlim/foundations/tokens'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { Screen } from '@/orlim/templates/screen/Screen'

import { FolderListItems, type ListFolderItem } from './FolderListItems'

interface FolderSelectorProps {
  items: readonly ListFolderItem[]
  /** The one in which the document lies. */
  initialSelectedFolder?: FolderModel
  /** Whose folders are shown; absent at the top. */
  parentFolder?: FolderModel
  grandParentFolderTitle: string
  spaceTitle: string
  /**
   * Null or undefined asks for the top level.
   */
  goToLevel: (folderId: number | null | undefined) => void
  onSubmit: (value: number) => void
}

export function FolderSelector({
  items,
  initialSelectedFolder,
  parentFolder,
  grandParentFolderTitle,
  spaceTitle,
  goToLevel,
  onSubmit,
}: FolderSelectorProps) {
  const { t } = useTranslation()
  const [selected, setSelected] = useState<number>()
  // Its 0 stands for "no folder" and is a choice like the others, so it must stay distinct from
  // undefined.
  const none = { label: t('screens.documents.edit.no_folder'), value: 0, hasSubfolders: false }
  // The entry for none is not among the items: when 0 is selected, the search finds nothing and
  // the button names the space instead.
  const selectedTitle = items.find(({ value }) => value === selected)?.label ?? spaceTitle

  // Compared with undefined on purpose: a plain truth test would treat 0 as no selection, and a
  // document could not be taken out of its folder.
  const submitButton =
    selected === undefined ? (
      <Button
        fullWidth
        enabled={false}
        title={t('screens.documents.edit.select_folder')}
        onPress={() => {}}
      />
    ) : (
      <Button
        fullWidth
        title={t('screens.documents.edit.select_folder_name', { folder_name: selectedTitle })}
        onPress={() => onSubmit(selected)}
      />
    )

  // At the top there is no parent, so the way back is disabled. The entry for none is put first
  // there and is absent on deeper levels.
  return (
    <Screen footer={<View style={styles.footer}>{submitButton}</View>}>
      <View style={styles.way}>
        <Button
          variant="ghost"
          icon="chevron-left"
          enabled={!!parentFolder}
          title={grandParentFolderTitle}
          onPress={() => goToLevel(parentFolder?.parentFolderId)}
        />
      </View>
      <View style={styles.title}>
        <TokenIcon name="advanced-folder-file" size="s24" color="grey800" />
        <TextComponent accessibilityRole="header" fontSize="16" fontWeight="semibold" style={styles.name}>
          {parentFolder?.title ?? spaceTitle}
        </TextComponent>
      </View>
      <FolderListItems
        listFolderItems={parentFolder ? items : [none, ...items]}
        initialSelectedFolder={initialSelectedFolder}
        goToLevel={goToLevel}
        selectFolderValue={selected}
        setSelectFolderValue={setSelected}
      />
    </Screen>
  )
}

/**
 * Letting the name shrink keeps a long title within the row, beside its icon.
 */
const styles = StyleSheet.create({
  way: { alignItems: 'flex-start' },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s8,
    paddingVertical: dimensions.s16,
  },
  name: { flexShrink: 1 },
  footer: { paddingHorizontal: screenDimens.horizontalSpacing, paddingVertical: spacing.md },
})
