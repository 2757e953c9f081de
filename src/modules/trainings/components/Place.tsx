/*
 * Shows where a session is held, as an icon beside a title and some lines, and offers a button
 * that opens a meeting's link. A missing or empty title or line takes no room. The text of a line
 * is also its React key, so the lines handed in have to differ from one another.
 */
import { StyleSheet, View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { linking } from '@/platform/linking'

import { IconTile } from './IconTile'

interface PlaceProps {
  isOnline: boolean
  title: string | undefined
  /** The address of a meeting, a room, or both. */
  lines: readonly (string | null)[]
}

/** Where a session takes place. */
export const Place = ({ isOnline, title, lines }: PlaceProps) => (
  <View style={styles.row}>
    <IconTile icon={isOnline ? 'laptop-user' : 'performance-m'} color="malibu1000" background="malibu150" />
    <View style={styles.texts}>
      {!!title && <TextComponent fontWeight="semibold">{title}</TextComponent>}
      {lines.map(
        line =>
          !!line && (
            <TextComponent key={line} color="grey800" numberOfLines={1}>
              {line}
            </TextComponent>
          ),
      )}
    </View>
  </View>
)

interface MeetingButtonProps {
  title: string
  /**
   * Without a link the button still appears, but pressing it does nothing.
   */
  link: string | null
}

/** Opens the meeting over the app. */
export const MeetingButton = ({ title, link }: MeetingButtonProps) => (
  <Button
    fullWidth
    variant="ghost"
    icon="play"
    title={title}
    onPress={() => void (link && linking.openPage(link))}
  />
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s12 },
  texts: { flex: 1 },
})
