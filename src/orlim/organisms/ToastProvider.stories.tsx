/*
 * Draws a provider of its own with four buttons in it, one for each kind of toast, so that presses
 * in quick succession show which message gives way to which. The long German text tries out
 * wrapping and a longer time to read.
 */
import { View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { Container } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { spacing } from '@/orlim/foundations/tokens'

import { ToastProvider, useToast } from './ToastProvider'

function Buttons() {
  // Has to be called below the provider: without one, the context's default only logs the message.
  const showToast = useToast()
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md }}>
      <Button title="Success" onPress={() => showToast('Your shift has been saved')} />
      <Button title="Error" onPress={() => showToast('An error has occurred', 'error')} />
      <Button title="Warning" onPress={() => showToast('Your position is not exact enough', 'warning')} />
      <Button
        title="Long text"
        onPress={() =>
          showToast(
            'Deine Zeiterfassungskorrektur wurde zur Genehmigung an deine Vorgesetzten weitergeleitet',
            'neutral',
          )
        }
      />
    </View>
  )
}

export const toasts = new StoryCollection('Toast', Container).add('One at a time', () => (
  <View style={{ flex: 1, alignSelf: 'stretch' }}>
    <ToastProvider>
      <Buttons />
    </ToastProvider>
  </View>
))
