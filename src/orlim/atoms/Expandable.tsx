import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, type ReactNode, useState } from 'react'
import { View } from 'react-native'

import { borderRadius, colors } from '@/orlim/foundations/classicTheme'

import { Touchable } from './Touchable'
import { Unfolding } from './Unfolding'

interface ExpandableProps {
  initial: boolean
  header: (isOpen: boolean) => ReactNode
  footer: (isOpen: boolean) => ReactNode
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
