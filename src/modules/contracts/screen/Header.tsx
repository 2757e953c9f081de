/*
 * Draws the centred title of the contract and, if a date is given, a line below it with an icon
 * and that date.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

interface HeaderProps {
  title: string
  /** The day from which the contract is in force. */
  effectiveSince?: string
}

/**
 * The date comes as finished text and is put in as it stands. Without it the whole line goes, icon
 * and label included.
 */
export function Header({ title, effectiveSince }: HeaderProps) {
  const { t } = useTranslation()
  // The explicit space is needed between label and date, as JSX drops the line break that
  // separates them.
  return (
    <View style={styles.header}>
      <TextComponent accessibilityRole="header" fontSize="24" fontWeight="semibold" textAlign="center">
        {title}
      </TextComponent>
      {effectiveSince && (
        <View style={styles.since}>
          <TokenIcon name="info-circle-line" size="s16" color="grey800" />
          <TextComponent color="grey800">
            {t('contracts.effective_since')}{' '}
            <TextComponent fontWeight="medium">{effectiveSince}</TextComponent>
          </TextComponent>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { gap: spacing.xs },
  since: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing['2xs'] },
})
