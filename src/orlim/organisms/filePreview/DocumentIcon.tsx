/*
 * Draws a document symbol with a small badge at its lower left, in which the extension derived
 * from the content type stands in white. The colour given from outside tints only the symbol; the
 * badge keeps its own.
 */
import { StyleSheet, View } from 'react-native'

import { getExtensionByMimetype } from '@/core/files'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

interface DocumentIconProps {
  contentType: string | null | undefined
  color?: ColorName
}

/** A sheet of paper that tells what kind of file it is. */
export const DocumentIcon = ({ contentType, color = 'grey800' }: DocumentIconProps) => (
  <View>
    <TokenIcon name="advanced-document" size="advanced" color={color} />
    <View style={styles.badge}>
      <TextComponent
        allowFontScaling={false}
        fontSize="10"
        fontWeight="bold"
        color="white"
        textAlign="center"
      >
        {getExtensionByMimetype(contentType)}
      </TextComponent>
    </View>
  </View>
)

/**
 * Being absolute, the badge takes no part in the layout: a longer extension widens it without
 * moving the symbol.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    left: 0,
    bottom: dimensions.s8,
    padding: 2,
    borderRadius: borderRadius.abs04,
    backgroundColor: colors.radical1000,
  },
})
