/*
 * Holds what the two swap views have in common: the props they take, the introduction, a titled
 * note, a bordered box and the padded column around it all. The loading placeholders use the same
 * box and column, so a change of spacing here moves both the loaded view and its placeholder.
 */
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { labelled, useTranslation } from '@/core/i18n'
import type { SwapShiftModel } from '@/data/stores/planning'
import type { EmployeeDetailModel } from '@/modules/people'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'

import type { ApprovalHandlers } from './ApprovalFlowForm'

/**
 * Extends the form's handlers so that a view can pick out the swap and the two people and spread
 * the rest onto the form.
 */
export interface SwapShiftViewProps extends ApprovalHandlers {
  swapShift: SwapShiftModel
  /** Who asks. */
  current: EmployeeDetailModel
  /** Who is asked. */
  requested: EmployeeDetailModel
  /**
   * Not picked out by the views, so it reaches the form with the other handlers. Its result may be
   * anything, a promise included.
   */
  onUpdateReason: (reason: string) => unknown
}

/**
 * Takes plain names, not employee models.
 */
interface IntroductionProps {
  current: string
  requested: string
}

/** What the request is about, in one sentence. */
export function Introduction({ current, requested }: IntroductionProps) {
  const { t } = useTranslation()
  // The names are nested in one text so that the sentence wraps as a whole. The spaces around the
  // description are part of the string, because JSX drops whitespace at line breaks and the names
  // would otherwise touch it.
  return (
    <View style={styles.introduction}>
      <TextComponent accessibilityRole="header" fontSize="20" fontWeight="bold">
        {t('screens.inbox.requests.swap_shift.title')}
      </TextComponent>
      <TextComponent fontSize="16">
        <TextComponent fontSize="16" fontWeight="semibold">
          {current}
        </TextComponent>
        {` ${t('screens.inbox.requests.swap_shift.description')} `}
        <TextComponent fontSize="16" fontWeight="semibold">
          {requested}
        </TextComponent>
      </TextComponent>
    </View>
  )
}

/** What somebody wrote about the swap. */
export const Note = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.note}>
    <TextComponent>{labelled(title)}</TextComponent>
    <View style={styles.noteText}>
      <TextComponent>{children}</TextComponent>
    </View>
  </View>
)

export const Box = ({ children }: PropsWithChildren) => <View style={styles.box}>{children}</View>

/**
 * Spaces its children by a gap, so a child that isn't rendered leaves no hole.
 */
export const Content = ({ children }: PropsWithChildren) => <View style={styles.content}>{children}</View>

const styles = StyleSheet.create({
  content: { gap: dimensions.s16, padding: dimensions.s16 },
  introduction: { gap: dimensions.s8 },
  box: {
    gap: dimensions.s12,
    padding: dimensions.s16,
    borderWidth: 1,
    borderColor: colors.grey400,
    borderRadius: borderRadius.abs016,
  },
  note: { gap: dimensions.s8 },
  noteText: { padding: dimensions.s12, borderRadius: borderRadius.abs08, backgroundColor: colors.grey100 },
})
