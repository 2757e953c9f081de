import { StyleSheet } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

/** Fills the screen when no view is chosen. For whoever may book, all of it is a button. */
export function EmptyBookings({ onPress }: { onPress: (() => void) | undefined }) {
  const { t } = useTranslation()
  return (
    <Touchable style={styles.area} onPress={onPress}>
      <TokenIcon name="plus" size="s32" color="grey600" />
      <TextComponent fontSize="16" color="grey800" textAlign="center">
        {t('screens.spaces.empty.text')}
      </TextComponent>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  area: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: dimensions.s12,
    padding: dimensions.s32,
  },
})
