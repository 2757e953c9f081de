/*
 * Draws a file as a framed row, with its title between two icons, the whole of which can be
 * pressed. A press is logged and then hands the address to the platform's linking. As both props
 * are strings, memo skips the redraw whenever their text is the same.
 */
import { memo } from 'react'
import { StyleSheet } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { linking } from '@/platform/linking'

interface AttachmentProps {
  title: string
  url: string
}

/** A file that comes with a post. It opens outside the app. */
export const Attachment = memo(function Attachment({ title, url }: AttachmentProps) {
  const handlePress = () => {
    // Comes before the opening, so a press is counted even if the address then fails to open.
    log(logEvents.communities.postInteraction, { postInteraction_type: 'downloadDocument' })
    // Nothing here waits for the opening or learns how it ended.
    void linking.open(url)
  }
  return (
    <Touchable onPress={handlePress} style={styles.row}>
      <TokenIcon name="file" size="s24" color="grey600" />
      <TextComponent color="grey800" style={styles.title}>
        {title}
      </TextComponent>
      <TokenIcon name="download" size="s24" color="grey600" />
    </Touchable>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s8,
    padding: dimensions.s12,
    borderWidth: 1,
    borderRadius: borderRadius.abs08,
    borderColor: colors.grey400,
  },
  title: { flex: 1, minWidth: 0 }, // a browser would not break a long name otherwise
})
