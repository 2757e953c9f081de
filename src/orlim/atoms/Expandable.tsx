/*
 * Draws a header that takes presses, a body that folds and a footer that stays in view either way.
 * The open state lives in the component: `header` and `footer` are functions so that each drawing
 * can hand them the current value. The body goes through `Unfolding`, which is first mounted by
 * the timer or by the first opening, whichever comes sooner, and which then plays the movement
 * itself.
 */
import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, type ReactNode, useEffect, useState } from 'react'
import { View } from 'react-native'

import { lateComponent } from '@/core/hooks'
import { borderRadius, colors } from '@/orlim/foundations/classicTheme'

import { Touchable } from './Touchable'

/** Brings the library for animations, which must not hold up the home screen: it loads a second later, or when opened. */
const Unfolding = lateComponent(async () => ({ default: (await import('./Unfolding')).Unfolding }))
const COMES_AFTER = 1000

interface ExpandableProps {
  /**
   * Read at mounting only: a later change of this prop neither opens nor closes the section.
   */
  initial: boolean
  header: (isOpen: boolean) => ReactNode
  footer: (isOpen: boolean) => ReactNode
  /**
   * Called on each press, whether it opens or closes, and isn't told which.
   */
  onToogle?: () => void
  withBackgroundColor?: boolean
}

/** A section that a press on its header opens and closes. */
export const Expandable = observer(function Expandable({
  initial,
  header,
  footer,
  onToogle,
  withBackgroundColor = true,
  children,
}: PropsWithChildren<ExpandableProps>) {
  const [isOpen, setIsOpen] = useState(initial)
  // Turns true once and stays so, which keeps `Unfolding` mounted while it folds. Opened at 300 ms
  // and closed at 600 ms, the body goes at once, without the movement, as neither condition for it
  // holds before 1000 ms.
  const [canUnfold, setCanUnfold] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setCanUnfold(true), COMES_AFTER)
    return () => clearTimeout(timer)
  }, [])
  const backgroundColor = withBackgroundColor ? colors.white : undefined
  const handlePress = () => {
    setIsOpen(!isOpen)
    onToogle?.()
  }
  return (
    <View>
      <Touchable
        aria-expanded={isOpen}
        onPress={handlePress}
        style={{
          borderTopLeftRadius: borderRadius.abs08,
          borderTopRightRadius: borderRadius.abs08,
          backgroundColor,
        }}
      >
        {header(isOpen)}
      </Touchable>
      {(canUnfold || isOpen) && (
        <Unfolding isOpen={isOpen}>
          <View
            style={{
              borderTopWidth: 1,
              borderBottomWidth: 1,
              borderColor: colors.grey200,
              backgroundColor: colors.grey100,
            }}
          >
            {children}
          </View>
        </Unfolding>
      )}
      <View
        style={{
          borderBottomLeftRadius: borderRadius.abs08,
          borderBottomRightRadius: borderRadius.abs08,
          backgroundColor,
        }}
      >
        {footer(isOpen)}
      </View>
    </View>
  )
})
