/*
 * Draws a card number as four groups in a row. The first three are fixed bullets and only the last
 * comes from outside, so a last4 of "4242" reads "•••• •••• •••• 4242".
 */
import { StyleSheet, Text, View } from 'react-native'

import { dimensions, fontFamilies } from '@/orlim/foundations/classicTheme'

const HIDDEN = '••••'

interface HiddenCardNumberProps {
  last4: string
  textColor: string
}

/** A number of which only the end is told. */
export const HiddenCardNumber = ({ last4, textColor: color }: HiddenCardNumberProps) => (
  <View style={styles.groups}>
    {[HIDDEN, HIDDEN, HIDDEN, last4].map((group, index) => (
      <Text key={index} style={[styles.group, { color }]}>
        {group}
      </Text>
    ))}
  </View>
)

const styles = StyleSheet.create({
  groups: { flexDirection: 'row' },
  group: { marginRight: dimensions.s6, fontFamily: fontFamilies.ocr, fontSize: 20, lineHeight: 20 },
})
