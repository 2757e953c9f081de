import { StyleSheet, View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'

import { BiometricIllustration } from './BiometricIllustration'

interface SheetBodyProps {
  title: string
  description: string
  cta: string
  onPressCTA: () => void
}

/** What both sheets say: the drawing and the words in the middle, the button where the thumb is. */
export const SheetBody = ({ title, description, cta, onPressCTA }: SheetBodyProps) => (
  <View style={styles.body}>
    <View style={styles.message}>
      <BiometricIllustration />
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
  </View>
)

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
})
