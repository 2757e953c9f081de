import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, useEffect, useRef } from 'react'
import { View } from 'react-native'

import { useExpenseForm } from '../formContext'

interface FieldProps {
  /** The names under which errors may lead here. */
  names: readonly string[]
}

/** The place of one field, or of two that share a line. */
export const Field = observer(function Field({ names, children }: PropsWithChildren<FieldProps>) {
  const { places } = useExpenseForm()
  const view = useRef<View>(null)
  const keys = names.join()
  useEffect(() => {
    for (const name of keys.split(',')) places.set(name, view)
    return () => {
      for (const name of keys.split(',')) places.delete(name)
    }
  }, [places, keys])
  return (
    <View ref={view} collapsable={false}>
      {children}
    </View>
  )
})
