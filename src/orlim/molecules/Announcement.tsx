import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

export interface AnnouncementProps {
  tag?: string
  title: string
  description: string
  content: ReactNode
  cta: string
  onCta: () => void
  /** The second button shows only with both its text and its action. */
  skipText?: string
  onSkip?: () => void
  /** Lets the content be as large as the window is wide, where it otherwise fills a smaller box. */
  respectImageSize?: boolean
  /** The buttons leave the announcement open: the caller closes it. */
  closeRef: Ref<{ close: () => void }>
  /** Nobody has dealt with an announcement that has only made way for what a link shows. */
  onClose: (hasMadeWay: boolean) => void
}

const BOX_HEIGHT = 300

/** A tall sheet that tells of something new. It opens as soon as it is shown. */
export function Announcement({
  tag,
  title,
  description,
  content,
  cta,
  onCta,
  skipText,
  onSkip,
  respectImageSize = false,
  closeRef,
  onClose,
}: AnnouncementProps) {
  const sheet = useRef<BottomSheetHandle>(null)
  useEffect(() => sheet.current?.open(), [])
  useImperativeHandle(closeRef, () => ({ close: () => sheet.current?.close() }), [])

  const { width } = useWindowDimensions()
  const maxHeight = respectImageSize ? width : Math.min(BOX_HEIGHT, width - 2 * dimensions.s32)

  return (
    <BottomSheetComponent ref={sheet} isUninvited high scrollable closeCallback={onClose}>
      <View style={styles.container}>
        {tag && (
          <View style={styles.tag}>
            <TextComponent fontWeight="medium">{tag}</TextComponent>
          </View>
        )}
        <TextComponent accessibilityRole="header" fontSize="24" fontWeight="semibold" textAlign="center">
          {title}
        </TextComponent>
        <TextComponent fontSize="18" color="grey800" textAlign="center" style={styles.description}>
          {description}
        </TextComponent>
        <View style={styles.stage}>
          <View style={[styles.picture, { maxHeight }]}>
            <View style={StyleSheet.absoluteFill}>{content}</View>
          </View>
        </View>
        <Button fullWidth title={cta} onPress={onCta} />
        {skipText && onSkip && (
          <View style={styles.skip}>
            <Button fullWidth variant="transparent" title={skipText} onPress={onSkip} />
          </View>
        )}
      </View>
    </BottomSheetComponent>
  )
}

const styles = StyleSheet.create({
  container: {
    flexGrow: 1,
    paddingHorizontal: dimensions.s32,
    paddingTop: dimensions.s48,
    paddingBottom: dimensions.s24,
  },
  tag: {
    alignSelf: 'center',
    marginBottom: dimensions.s24,
    paddingHorizontal: dimensions.s12,
    paddingVertical: dimensions.s4,
    borderRadius: borderRadius.abs10,
    backgroundColor: colors.tangerine1000,
  },
  description: { marginTop: dimensions.s24 },
  // Takes what the sheet has left, which puts the buttons within reach of the thumb.
  stage: { flexGrow: 1, justifyContent: 'center', paddingVertical: dimensions.s24 },
  // On a small phone it gives way, so that the buttons stay in sight.
  picture: { flexGrow: 1, flexBasis: 120, marginHorizontal: -dimensions.s32 },
  skip: { marginTop: dimensions.s16 },
})
