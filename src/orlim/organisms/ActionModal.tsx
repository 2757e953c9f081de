import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { Modal, type ModalProps } from '@/orlim/molecules/Modal'

export interface ActionModalProps extends ModalProps {
  title: string
  description: string
  content?: ReactNode
  cta: string
  onPress: () => void
  /** What was asked for is under way: the button is dead. */
  isBusy?: boolean
  /** The second button shows only with both its text and its action. */
  secondaryCta?: string
  secondaryCtaOnPress?: () => void
}

/** Asks before something happens. Its buttons leave it open: the caller hides it. */
export const ActionModal = ({
  visible,
  close,
  title,
  description,
  content,
  cta,
  onPress,
  isBusy = false,
  secondaryCta,
  secondaryCtaOnPress,
}: ActionModalProps) => (
  <Modal visible={visible} close={close}>
    <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold">
      {title}
    </TextComponent>
    <TextComponent fontSize="16" color="grey800" style={styles.description}>
      {description}
    </TextComponent>
    {content && <View style={styles.content}>{content}</View>}
    <View style={styles.buttons}>
      <Button title={cta} loading={isBusy} onPress={onPress} />
      {secondaryCta && secondaryCtaOnPress && (
        <Button variant="transparent" title={secondaryCta} onPress={secondaryCtaOnPress} />
      )}
    </View>
  </Modal>
)

const styles = StyleSheet.create({
  description: { marginTop: dimensions.s8, marginBottom: dimensions.s24 },
  content: { flexDirection: 'row', marginBottom: dimensions.s24 },
  buttons: { gap: dimensions.s16 },
})
