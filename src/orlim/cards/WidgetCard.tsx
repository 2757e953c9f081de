import { memo, type PropsWithChildren } from 'react'

import { PressableFace, RING } from './PressableFace'

const RADIUS = 20
/** Of the white face within the ring: what fills a card to its edges is as round. */
export const WIDGET_CARD_RADIUS = RADIUS - RING

interface WidgetCardProps {
  onPress?: () => void
  withoutPressFeedback?: boolean
  /** There are buttons on it: its title is then the one that opens it, by `useCardPress`. */
  holdsButtons?: boolean
}

/** The white card that widgets lie on. It fills the cell that it is given. */
export const WidgetCard = memo(function WidgetCard({
  onPress,
  withoutPressFeedback,
  holdsButtons,
  children,
}: PropsWithChildren<WidgetCardProps>) {
  return (
    <PressableFace
      radius={RADIUS}
      style={{ flexGrow: 1 }}
      withoutFeedback={withoutPressFeedback}
      holdsButtons={holdsButtons}
      onPress={onPress}
    >
      {children}
    </PressableFace>
  )
})
