/*
 * Shows a title and a button on top of a background picture. It knows nothing of celebrations or
 * counts: the texts arrive translated, and the press goes to the caller. The picture comes first
 * among the children, so the text and the button are drawn over it.
 */
import { StyleSheet, View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { Image } from '@/orlim/atoms/Image'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'

import background from './assets/group_card_background.png'

interface GroupCardProps {
  title: string
  buttonTitle: string
  onPressButton: () => void
}

export const GroupCard = ({ title, buttonTitle, onPressButton }: GroupCardProps) => (
  <View style={styles.card}>
    <Image source={background} contentFit="cover" style={StyleSheet.absoluteFill} />
    <TextComponent fontSize="16" fontWeight="medium" textAlign="center">
      {title}
    </TextComponent>
    <Button size="400" title={buttonTitle} onPress={onPressButton} />
  </View>
)

/**
 * The picture fills the whole card, and hiding the overflow is what cuts it to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: dimensions.s16,
    overflow: 'hidden',
    paddingVertical: dimensions.s24,
    paddingHorizontal: dimensions.s56,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: colors.darker080,
  },
})
