/*
 * Lists the emojis in sections, with a translated heading above the rows of each category. The
 * rows are ready-made in SECTIONS, so nothing is sorted or cut while scrolling, and a press
 * travels from EmojiRow to the caller as the emoji's identifier.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { useSheetParts } from '@/orlim/organisms/sheets/sheetParts'

import { EmojiRow } from './EmojiRow'
import { SECTIONS } from './sections'

/** All emojis there are, by category. */
export function EmojiList({ onEmojiPressed }: { onEmojiPressed: (identifier: string) => void }) {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  // The list component is taken from the sheet that stands around this one, not from React Native
  // directly.
  const { SectionList } = useSheetParts()
  // Rows have no id of their own. Their index will do as a key because SECTIONS doesn't change
  // while the app runs.
  return (
    <SectionList
      sections={SECTIONS}
      keyExtractor={(_row, index) => String(index)}
      renderSectionHeader={({ section }) => (
        <TextComponent accessibilityRole="header" fontWeight="medium" color="grey800" style={heading}>
          {t(section.title)}
        </TextComponent>
      )}
      renderItem={({ item }) => <EmojiRow emojis={item} onPress={onEmojiPressed} />}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      removeClippedSubviews
      initialNumToRender={14} // as high as the sheet can be
      windowSize={5}
      contentContainerStyle={{ paddingHorizontal: dimensions.s16, paddingBottom: bottom + dimensions.s8 }}
    />
  )
}

const heading = { paddingTop: dimensions.s8, paddingBottom: dimensions.s4, backgroundColor: colors.white }
