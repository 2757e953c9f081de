import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { Avatar } from '@/orlim/atoms/Avatar'
import { Card } from '@/orlim/atoms/Card'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

interface FormHeaderProps {
  name: string | undefined
  description: string | undefined
}

/** The card on top of a form: what it is about, and whoever speaks in it. */
export const FormHeader = ({ name, description, children }: PropsWithChildren<FormHeaderProps>) => (
  <Card style={styles.card}>
    <View style={styles.texts}>
      <TextComponent fontSize="20" fontWeight="semibold" accessibilityRole="header">
        {name}
      </TextComponent>
      {!!description && <TextComponent color="grey800">{description}</TextComponent>}
    </View>
    {children}
  </Card>
)

/** What a form says about itself, one at each end of the line where both fit. */
export const Notes = ({ children }: PropsWithChildren) => <View style={styles.notes}>{children}</View>

export const Note = ({ icon, children }: { icon: GlyphName; children: string }) => (
  <View style={styles.note}>
    <TokenIcon name={icon} size="s16" color="grey800" />
    <TextComponent fontSize="12" color="grey800">
      {children}
    </TextComponent>
  </View>
)

interface PersonProps {
  name: string
  /** Whose initials stand for the person, if not their own. */
  initialsOf?: string
  avatarUri?: string | null
  jobTitle?: string | null
  isLarge?: boolean
  /** With the picture above the texts, which leaves these more room beside a second person. */
  isUpright?: boolean
}

export const Person = ({
  name,
  initialsOf = name,
  avatarUri,
  jobTitle,
  isLarge = false,
  isUpright = false,
}: PersonProps) => (
  <View style={[styles.person, isUpright && styles.upright]}>
    <Avatar size="s48" label={initialsOf} avatarUri={avatarUri} />
    <View style={!isUpright && styles.names}>
      <TextComponent fontSize={isLarge ? '16' : '14'} fontWeight="medium">
        {name}
      </TextComponent>
      {!!jobTitle && (
        <TextComponent fontSize={isLarge ? '14' : '12'} color="grey800">
          {jobTitle}
        </TextComponent>
      )}
    </View>
  </View>
)

const styles = StyleSheet.create({
  card: { gap: dimensions.s16, padding: dimensions.s16 },
  texts: { gap: dimensions.s4 },
  notes: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: dimensions.s16,
    rowGap: dimensions.s8,
  },
  note: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s4 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: dimensions.s12 },
  upright: { flexDirection: 'column', alignItems: 'flex-start', gap: dimensions.s8 },
  names: { flex: 1 },
})
