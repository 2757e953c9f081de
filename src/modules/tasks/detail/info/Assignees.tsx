/*
 * Draws assignees as a row of overlapping avatars, each lying above the one before, and puts a
 * bubble with a number on top at the end.
 */
import { StyleSheet, View } from 'react-native'

import { Avatar } from '@/orlim/atoms/Avatar'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'

import type { TaskDetailInfo } from '../../records'

/**
 * Without a total there is no bubble, however many assignees are given.
 */
interface AssigneesProps {
  assignees: NonNullable<TaskDetailInfo['assignees']>
  total?: number
}

/**
 * Decides only whether the bubble appears. It does not shorten the list: every assignee passed in
 * is drawn.
 */
const PICTURES = 3
/**
 * The bubble counts everybody, not just those without a picture: a total of 3 shows none, 4 shows
 * "4", and 120 shows "+99".
 */
const HIGHEST_COUNT = 99

/** Who has the task: the first pictures, and the number of all of them where there are more. */
export const Assignees = ({ assignees, total = 0 }: AssigneesProps) => (
  <View style={styles.row}>
    {assignees.map(({ id, fullName, avatar }, order) => (
      <View key={id} style={[order > 0 && styles.overlapping, { zIndex: order }]}>
        <Avatar size="s32" label={fullName} avatarUri={avatar} />
      </View>
    ))}
    {total > PICTURES && (
      <View style={[styles.bubble, styles.overlapping, { zIndex: assignees.length }]}>
        <TextComponent fontSize="12" fontWeight="medium">
          {total > HIGHEST_COUNT ? `+${HIGHEST_COUNT}` : String(total)}
        </TextComponent>
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  overlapping: { marginLeft: -dimensions.s12 },
  bubble: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s32,
    height: dimensions.s32,
    borderRadius: borderRadius.abs999,
    backgroundColor: colors.radical200,
  },
})
