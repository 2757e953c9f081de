/*
 * Lays out a page for a step that keeps somebody from their position: texts on top, a picture
 * below, and at the bottom a button if there is something to do. It holds no state and decides
 * nothing about the step; the callers pass finished texts and the action.
 */
import { StyleSheet, View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { Image } from '@/orlim/atoms/Image'
import { dimensions } from '@/orlim/foundations/classicTheme'

import disabledPicture from '../assets/geolocation-disabled.png'
import picture from '../assets/geolocation.png'
import { SheetTexts } from './SheetTexts'

interface BasePermissionScreenProps {
  title: string
  description: string
  /** The button shows only with both its text and its action. */
  cta?: string
  action?: () => void
  /**
   * Swaps the picture only. The button stays pressable, so a disabled step can still lead to the
   * settings.
   */
  disabled?: boolean
}

/** What stands between somebody and their position, and what they can do about it. */
export const BasePermissionScreen = ({
  title,
  description,
  cta,
  action,
  disabled = false,
}: BasePermissionScreenProps) => (
  <View style={styles.page}>
    <View style={styles.texts}>
      <SheetTexts title={title} description={description} />
    </View>
    <Image source={disabled ? disabledPicture : picture} style={styles.picture} contentFit="contain" />
    {cta && action && <Button fullWidth title={cta} onPress={action} />}
  </View>
)

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: dimensions.s24,
    paddingHorizontal: dimensions.s24,
    paddingBottom: dimensions.s16,
  },
  texts: { gap: dimensions.s16 },
  picture: { width: 148, height: 148 },
})
