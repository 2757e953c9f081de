/*
 * Chooses what stands below the emblem: the greeting, the sign-in form or, while the start-up is
 * busy, at most a spinner. The form gets the same `start` that ran on mounting, so a login goes
 * through the whole start-up again.
 */
import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'

import { Emblem } from './Emblem'
import { Greeting } from './Greeting'
import { SignInForm } from './SignInForm'
import { useStartUp } from './useStartUp'

/** Signs a person in and greets them. */
export function StartPage() {
  const { isBusy, isLoggedIn, start } = useStartUp()
  // A quick start needs no spinner: it would only flash.
  const isSlow = useLater(isBusy, 300)

  return (
    <View style={styles.page}>
      <View style={styles.column}>
        <Emblem size={72} />
        {isBusy ? (
          isSlow && <ActivityIndicator />
        ) : isLoggedIn ? (
          <Greeting />
        ) : (
          <SignInForm onSignedIn={start} />
        )}
      </View>
    </View>
  )
}

/**
 * Turns true only when `isOn` has lasted for the given time. With 300, a start of 200 ms never
 * shows the spinner, and one of 1000 ms shows it for the last 700.
 */
function useLater(isOn: boolean, milliseconds: number) {
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    if (!isOn) return
    const timer = setTimeout(() => setIsLate(true), milliseconds)
    return () => {
      clearTimeout(timer)
      setIsLate(false)
    }
  }, [isOn, milliseconds])
  return isLate
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: '#FFFFFF' },
  column: { width: '100%', maxWidth: 380, gap: 32, alignItems: 'center' },
})
