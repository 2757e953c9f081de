import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useLoginCancelRecord } from '../useLoginCancelRecord'

interface SignInStepProps {
  title: string
  explanation?: string
  loading?: boolean
}

/** A screen above the sign-in form, on the way in. */
export function SignInStep({ title, explanation, loading, children }: PropsWithChildren<SignInStepProps>) {
  useLoginCancelRecord()
  return (
    <ScreenProvider title={title}>
      <Screen isWhite loading={loading}>
        <View style={styles.content}>
          {explanation && (
            <TextComponent fontSize="16" textAlign="center">
              {explanation}
            </TextComponent>
          )}
          {children}
        </View>
      </Screen>
    </ScreenProvider>
  )
}

const styles = StyleSheet.create({ content: { gap: dimensions.s16 } })
