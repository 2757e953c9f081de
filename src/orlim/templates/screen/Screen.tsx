/*
 * Lays out a screen from top to bottom: background, header, body, footer and buttons, inside a
 * frame that stays above the keyboard. Settings come from the surrounding `ScreenProvider` by
 * context, while props decide about loading, scrolling and colour. The frame measures where it
 * ends in the window, and from that follows who keeps clear of the device's bottom edge: the
 * buttons, the footer or the content. A body that scrolls by itself gets its bottom space and a
 * ref for its list through `BodyContext`.
 */
import { observer } from 'mobx-react-lite'
import { useScrollToTop } from 'expo-router/react-navigation'
import {
  type ComponentType,
  type PropsWithChildren,
  type ReactElement,
  type ReactNode,
  useRef,
  useState,
} from 'react'
import { type ScrollView, type StatusBarStyle, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { demoState } from '@/core/config'
import { useKeyboardShown, useNavigationStatusBar } from '@/core/hooks'
import { AboveKeyboard } from '@/orlim/atoms/AboveKeyboard'
import { Loader } from '@/orlim/atoms/Loader'
import { LoadingArea } from '@/orlim/atoms/LoadingArea'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { colors, columnStyle, getScreenWrapperStyle, screenDimens } from '@/orlim/foundations/tokens'
import { BlankSlate } from '@/orlim/molecules/BlankSlate'
import { Header } from '@/orlim/organisms/header/Header'
import { useShieldAround } from '@/orlim/stores/secondTapStore'
import { RefreshControl } from '@/platform/refreshControl'
import { useScreenHeight } from '@/platform/screenSize'

import { BodyContext, type ScrollingList } from './bodyContext'
import { CallToActions, useCallToActions } from './CallToActions'
import { KeyboardAwareScrollView } from './KeyboardAwareScrollView'
import { useReadingPlace } from './useReadingPlace'
import { useScreen } from './useScreen'

interface ScreenProps {
  /** The first child stays at the top while the rest scrolls. */
  firstItemSticky?: boolean
  withScroll?: boolean
  barStyle?: StatusBarStyle
  isWhite?: boolean
  /** At a desk, the content takes the window's whole width. */
  isWide?: boolean
  onRefresh?: () => void
  isRefreshing?: boolean
  loading?: boolean
  /** Shown instead of the loader. */
  skeleton?: ReactElement
  /** Drawn behind everything. */
  background?: ComponentType
  /** Stays below the content while that scrolls, and above the keyboard. */
  footer?: ReactNode
}

/**
 * Added to the top inset for the scroll view. With an inset of 24 this gives 56, so a view that is
 * revealed still lands 88 below the top, because the toast's height is larger there.
 */
const INPUT_MARGIN = 32

/** The body of a screen inside its `ScreenProvider`: header, content and the buttons at the bottom. */
export const Screen = observer(function Screen({
  firstItemSticky = false,
  withScroll = true,
  barStyle = 'dark-content',
  isWhite = false,
  isWide = false,
  onRefresh,
  isRefreshing = false,
  loading = false,
  skeleton,
  background: Background,
  footer,
  children,
}: PropsWithChildren<ScreenProps>) {
  const insets = useSafeAreaInsets()
  const { removeSpacing, blankSlate, showCTA, ctaTitle, onPressCTA } = useScreen()
  const { hasPrimary, hasSecondary } = useCallToActions()
  const { keyboardShown } = useKeyboardShown({ behavior: 'did' })
  const screenHeight = Math.round(useScreenHeight())
  const frame = useReadingPlace()
  // Starts as if the screen reached the bottom edge, so the inset is kept until the first layout
  // has been measured.
  const [end, setEnd] = useState(screenHeight)
  const scrollView = useRef<ScrollView>(null)
  const listRef = useRef<ScrollingList>(null)
  // Both refs are registered because either may be empty: the first is filled by the scroll view
  // below, the second by a list inside a body without `withScroll`.
  useScrollToTop(scrollView)
  useScrollToTop(listRef)
  useNavigationStatusBar({ barStyle })
  // Coming and going both shield the place of the last press, so the second of two quick taps
  // doesn't hit what has just appeared there.
  useShieldAround()

  // A tab bar or a keyboard below the screen takes the device's bottom edge away from it, and the demo's banner doesn't.
  const handleLayout = () =>
    frame.current?.measureInWindow((_left, top, _width, height) => setEnd(Math.round(top + height)))
  // Both sides are rounded, since fractions of a pixel would break the comparison. A frame from 70
  // with a height of 730 ends at 800 and is exposed in a window of 800.
  const isBottomExposed = !keyboardShown && end === screenHeight

  const { icon, title, description } = blankSlate ?? {}
  // A blank screen has its button inside the blank slate, so none is drawn at the bottom.
  const hasCallToActions =
    (hasPrimary || hasSecondary) && !loading && !(blankSlate?.isBlank && title && description)
  const hasFooter = !!footer && !loading
  // The buttons add the inset themselves. Without them it goes to the footer, and without a footer
  // into the content's `bottomSpace`, so that it isn't counted twice.
  const bottomInset = isBottomExposed && !hasCallToActions ? insets.bottom : 0
  const bottomSpace = screenDimens.verticalSpacing + (hasFooter ? 0 : bottomInset)

  // Loading comes before blank: a list that is still being fetched doesn't claim to be empty.
  const renderBody = () => {
    if (loading) return skeleton ? <LoadingArea style={styles.skeleton}>{skeleton}</LoadingArea> : <Loader />
    if (blankSlate?.isBlank && icon && title && description) {
      const button = showCTA ? { ctaTitle, onPressCTA } : undefined
      return <BlankSlate icon={icon} title={title} description={description} {...button} />
    }
    if (!withScroll) return <BodyContext value={{ bottomSpace, listRef }}>{children}</BodyContext>
    return (
      <KeyboardAwareScrollView
        ref={scrollView}
        testID="scrollview"
        inputMargin={insets.top + INPUT_MARGIN}
        stickyHeaderIndices={firstItemSticky ? [0] : undefined}
        contentContainerStyle={[
          styles.content,
          { paddingBottom: bottomSpace },
          !removeSpacing && getScreenWrapperStyle(),
        ]}
        refreshControl={
          onRefresh && (
            <RefreshControl
              refreshing={isRefreshing}
              onRefresh={onRefresh}
              tintColor={colors.secondary}
              progressBackgroundColor={colors.secondary}
              colors={[colors.onSecondary]}
            />
          )
        }
      >
        {children}
        <View style={{ height: bottomSpace }} />
      </KeyboardAwareScrollView>
    )
  }

  // With the banner shown, the frame leaves out the top inset, as it begins below the banner.
  const hasBanner = demoState.enabled && demoState.demoBannerVisible
  return (
    <AboveKeyboard
      ref={frame}
      role="main"
      onLayout={handleLayout}
      style={[styles.container, isWhite && styles.white, { paddingTop: hasBanner ? 0 : insets.top }]}
    >
      {Background && <Background />}
      <Header isWide={isWide} />
      {renderBody()}
      {hasFooter && <View style={[columnStyle, { paddingBottom: bottomInset }]}>{footer}</View>}
      {hasCallToActions && (
        <CallToActions
          isBottomExposed={isBottomExposed}
          ground={isWhite ? baseColors.white : colors.background}
        />
      )}
    </AboveKeyboard>
  )
})

const styles = StyleSheet.create({
  container: { backgroundColor: colors.background },
  white: { backgroundColor: baseColors.white },
  content: { flexGrow: 1, ...columnStyle },
  skeleton: { flex: 1, ...columnStyle },
})
