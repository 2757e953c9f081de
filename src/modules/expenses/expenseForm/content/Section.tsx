import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'
import { Divider } from '@/orlim/organisms/form/Form'

import { SectionTexts } from './SectionTexts'

/** A part of the form below a rule, with what it is about. */
export const Section = ({ title, text, children }: PropsWithChildren<{ title: string; text?: string }>) => (
  <>
    <Divider />
    <View style={styles.section}>
      <SectionTexts title={title} text={text} />
      {children}
    </View>
  </>
)

const styles = StyleSheet.create({ section: { gap: dimensions.s24 } })
