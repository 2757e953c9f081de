import { StyleSheet, View } from 'react-native'

import { DescriptionHTML } from '@/orlim/atoms/DescriptionHTML'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import type { TaskDetail } from '../records'

/** What the task says. */
export const Content = ({ task }: { task: TaskDetail }) => (
  <View style={styles.container}>
    <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold">
      {task.name}
    </TextComponent>
    {!!task.content && <DescriptionHTML description={task.content} />}
  </View>
)

const styles = StyleSheet.create({ container: { gap: dimensions.s16 } })
