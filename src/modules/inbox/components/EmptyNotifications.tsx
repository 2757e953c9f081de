/*
 * Shows an icon, a title and a line of text in the middle of the room that its parent leaves. It
 * takes no props, so it reads the same wherever it stands.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

/** Nothing waits, in either list. */
export function EmptyNotifications() {
  const { t } = useTranslation()
  return (
    <View style={styles.container}>
      <TokenIcon name="coffee" size="s32" color="radical1000" />
      <TextComponent fontSize="16" fontWeight="semibold" textAlign="center" style={styles.title}>
        {t('screens.inbox.empty.title')}
      </TextComponent>
      <TextComponent color="grey800" textAlign="center">
        {t('screens.inbox.empty.description')}
      </TextComponent>
    </View>
  )
}

/**
 * Growing gives the container height to spare in a taller parent. Without it, it would be as high
 * as its content, and there would be nothing to centre in.
 */
const styles = StyleSheet.create({
  container: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: dimensions.s4,
    paddingHorizontal: dimensions.s32,
  },
  title: { marginTop: dimensions.s8 },
})
