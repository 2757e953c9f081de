import { StyleSheet, View } from 'react-native'

import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius, dimens } from '@/orlim/foundations/tokens'
import { Icon, type IconProps } from '@/orlim/icons/Icon'

/** The sign of a place on the home screen that has nothing to show. */
export const RoundTile = ({ icon }: { icon: IconProps['name'] }) => (
  <View style={styles.tile}>
    <Icon name={icon} size="lg" color={baseColors.radical1000} />
  </View>
)

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimens.lg,
    height: dimens.lg,
    borderRadius: cornerRadius.full,
    backgroundColor: baseColors.radical100,
  },
})
