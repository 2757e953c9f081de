/*
 * Draws one pressable row with a title, the current choice and a mark that it leads on. It holds
 * no state: the caller passes finished text and decides where a press goes.
 */
import { StyleSheet } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { LeadsOnMark } from '@/orlim/icons/marks'

interface SelectorRowProps {
  title: string
  choice: string
  onPress: () => void
}

/** Something that the next clock-in will say, and the way to change it. */
export const SelectorRow = ({ title, choice, onPress }: SelectorRowProps) => (
  <Touchable style={styles.row} onPress={onPress}>
    <TextComponent fontSize="16" fontWeight="medium" color="grey800" numberOfLines={1} style={styles.title}>
      {title}
    </TextComponent>
    <TextComponent
      fontSize="16"
      fontWeight="medium"
      color="grey800"
      numberOfLines={3}
      textAlign="right"
      style={styles.choice}
    >
      {choice}
    </TextComponent>
    <LeadsOnMark />
  </Touchable>
)

/**
 * The title takes what room is left and stays on one line. The choice gets at most half of the row
 * and may wrap to three lines, so a long name can't push the title out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s8,
    minHeight: dimensions.s56,
    paddingVertical: dimensions.s12,
    paddingHorizontal: dimensions.s16,
    borderBottomWidth: 1,
    borderColor: colors.grey200,
    backgroundColor: colors.white,
  },
  title: { flexGrow: 1, flexShrink: 1 },
  choice: { flexShrink: 1, maxWidth: '50%' },
})
