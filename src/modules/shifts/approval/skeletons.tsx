/*
 * Draws grey placeholders in the layout of the two swap views while there is nothing to show yet.
 * Small pieces built from one block make up a shift, a person and the buttons; a common frame puts
 * title, sentence and buttons around them and pulses as a whole. Box and Content come from the
 * real views, so borders and spacing agree.
 */
import type { PropsWithChildren } from 'react'
import { type DimensionValue, StyleSheet, View } from 'react-native'

import { Separator } from '@/orlim/atoms/Separator'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Pulse } from '@/platform/pulse'

import { Line } from '../components/skeletons/Line'
import { Box, Content } from './parts'

/**
 * The size comes from the props alone; the style sheet gives only colour and corners. Without
 * props it is a full line of text, 16 high.
 */
const Block = ({ width = '100%', height = 16 }: { width?: DimensionValue; height?: number }) => (
  <View style={[styles.block, { width, height }]} />
)

/**
 * The bar is striped, as that is the default of Line, and the real views draw their shifts dashed
 * too.
 */
const Shift = () => (
  <View style={styles.row}>
    <Line color="grey400" />
    <View style={styles.texts}>
      <Block width="60%" />
      <Block width="40%" />
    </View>
    <Block width={48} height={48} />
  </View>
)

/**
 * The square is 48 wide, like the avatar in EmployeeDetails.
 */
const Person = () => (
  <View style={styles.row}>
    <Block width={48} height={48} />
    <View style={styles.texts}>
      <Block width="55%" />
      <Block width="35%" />
    </View>
  </View>
)

/**
 * The wrappers share the row equally through flex: 1, and the blocks fill them with their default
 * width of 100%.
 */
const Buttons = () => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Block height={40} />
    </View>
    <View style={styles.texts}>
      <Block height={40} />
    </View>
  </View>
)

/**
 * The children stand between the introduction and the buttons. One Pulse around everything keeps
 * the blocks fading in step.
 */
const Request = ({ children }: PropsWithChildren) => (
  <Pulse from={1} to={0.75}>
    <Content>
      <Block width="50%" height={24} />
      <Block width="85%" />
      {children}
      <Buttons />
    </Content>
  </Pulse>
)

/** Stands for what the teammate will see. */
export const EmployeeSkeleton = () => (
  <Request>
    <Box>
      <Shift />
      <View style={{ alignItems: 'center' }}>
        <Block width={24} height={24} />
      </View>
      <Shift />
    </Box>
    <Block width="70%" />
    <Block />
    <Block height={160} />
  </Request>
)

/** Stands for what the manager will see. */
export const ManagerSkeleton = () => (
  <Request>
    {[0, 1].map(person => (
      <View key={person} style={styles.person}>
        <Box>
          <Person />
          <Separator />
          <Shift />
        </Box>
        <Block width="65%" />
        <Block />
      </View>
    ))}
    <Block />
    <Block width="25%" />
    <Box>
      <Block height={112} />
    </Box>
  </Request>
)

const styles = StyleSheet.create({
  block: { borderRadius: borderRadius.abs08, backgroundColor: colors.grey200 },
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s12 },
  texts: { flex: 1, gap: dimensions.s8 },
  person: { gap: dimensions.s12 },
})
