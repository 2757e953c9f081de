/*
 * Lays out the content shared by the biometric sheets: drawing, title, description, a main button
 * and, if given, a second one to skip. It holds no state and closes nothing; the callbacks do
 * that. Passing a skip also tells the drawing that it belongs to an announcement.
 */
import { StyleSheet, View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'

import { BiometricIllustration } from './BiometricIllustration'

interface SheetBodyProps {
  title: string
  description: string
  cta: string
  /**
   * The sheet around this body stays open after a press unless this callback closes it.
   */
  onPressCTA: () => void
  /** Offers a way past it, under the button. */
  skip?: { title: string; onPress: () => void }
}

/** What these sheets say: the drawing and the words in the middle, the buttons where the thumb is. */
export const SheetBody = ({ title, description, cta, onPressCTA, skip }: SheetBodyProps) => (
  <View style={styles.body}>
    <View style={styles.message}>
      <BiometricIllustration announcement={!!skip} />
      <TextComponent
        accessibilityRole="header"
        fontSize="24"
        fontWeight="semibold"
        textAlign="center"
        style={styles.title}
      >
        {title}
      </TextComponent>
      <TextComponent fontSize="16" color="grey800" textAlign="center">
        {description}
      </TextComponent>
    </View>
    <Button fullWidth title={cta} onPress={onPressCTA} />
    {skip && (
      <View style={styles.skip}>
        <Button fullWidth variant="ghost" title={skip.title} onPress={skip.onPress} />
      </View>
    )}
  </View>
)

/**
 * Both body and message grow: the body fills the sheet, and the message takes the room left over,
 * which pushes the buttons to the bottom. Growing from their natural height, they can also become
 * taller than the sheet when the text is long, and the sheets that hold them scroll.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, padding: spacing.xl },
  message: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingBottom: spacing.xl,
  },
  title: { marginTop: spacing.xl },
  skip: { marginTop: spacing.md },
})
