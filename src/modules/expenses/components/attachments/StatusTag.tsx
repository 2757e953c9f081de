/*
 * Shows the status of a file as a coloured tag with a translated text. One table gives both text
 * and colour, so a new status needs just one more entry there.
 */
import { View } from 'react-native'

import { useTranslation, type TranslationKey } from '@/core/i18n'
import { FileStatus } from '@/data/stores/files'
import { Tag } from '@/orlim/atoms/Tag'
import { type ColorName, dimensions } from '@/orlim/foundations/classicTheme'

/**
 * Keyed by plain numbers and not by `FileStatus`, so that a number outside the enum can be looked
 * up, too: it finds nothing, and `StatusTag` then renders null instead of failing.
 */
const looks = new Map<number, { text: TranslationKey; color: ColorName }>([
  [FileStatus.UPLOADING, { text: 'screens.expenses.file_status.uploading', color: 'champagne100' }],
  [FileStatus.READY, { text: 'screens.expenses.file_status.ready', color: 'viridian100' }],
  [FileStatus.SIGNED, { text: 'screens.expenses.file_status.signed', color: 'lime200' }],
  [FileStatus.PROCESSING, { text: 'screens.expenses.file_status.processing', color: 'grey600' }],
  [FileStatus.SIGNING, { text: 'screens.expenses.file_status.signing', color: 'grey600' }],
])

/** How far an attached file has come; nothing for a status that the app doesn't know. */
export function StatusTag({ status }: { status: number }) {
  const { t } = useTranslation()
  const look = looks.get(status)
  if (!look) return null
  return (
    <View style={{ flexDirection: 'row', marginTop: dimensions.s8 }}>
      <Tag content={t(look.text)} color="grey1000" tagColor={look.color} fontWeight="medium" fontSize="14" />
    </View>
  )
}
