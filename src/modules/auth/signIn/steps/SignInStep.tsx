import { type PropsWithChildren, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { abandonSignIn } from '@/session'

import { beginCleanSlate } from '../cleanSlate'
import { useLoginCancelRecord } from '../useLoginCancelRecord'

interface SignInStepProps {
  title: string
  explanation?: string
  loading?: boolean
}

/** A screen above the sign-in form, on the way in. */
export function SignInStep({ title, explanation, loading, children }: PropsWithChildren<SignInStepProps>) {
  useLoginCancelRecord()
  // Whoever goes back has given up: what was on its way signs nobody in, and leaves no cookies.
  useEffect(() => () => void (abandonSignIn() && beginCleanSlate()), [])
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
