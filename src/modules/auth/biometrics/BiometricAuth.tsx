import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { screenDimens, spacing } from '@/orlim/foundations/tokens'
import { Form } from '@/orlim/organisms/formKit/Form'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { appState } from '@/platform/appState'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { biometricAuthStore } from '../records/biometricAuthStore'
import { BiometricIllustration } from './BiometricIllustration'
import { useActivationSwitch } from './useActivationSwitch'

/** Decides whether a finger or a face may take the place of the password. */
const BiometricAuth = observer(function BiometricAuth() {
  const { t } = useTranslation()
  const { isChanging, handleChange } = useActivationSwitch()
  const store = biometricAuthStore()

  // Back from the device's settings, there may be a finger where there was none. The device's own check puts the
  // app aside as well, and what is stored then is about to change.
  const readDeviceAnew = useEffectEvent(() => {
    if (!isChanging) void store.init()
  })
  useEffect(() => {
    let last = appState.getCurrent()
    return appState.onChange(state => {
      if (last !== 'active' && state === 'active') readDeviceAnew()
      last = state
    })
  }, [])

  return (
    <ScreenProvider title={t('screens.biometric_auth.settings_title')}>
      <Screen>
        <View style={styles.illustration}>
          <BiometricIllustration />
        </View>
        <Form>
          <Form.Switch
            label={t('screens.biometric_auth.switch_label', { biometricType: store.biometryText })}
            value={store.biometricAuthActivated}
            disabled={isChanging}
            onValueChange={isWanted => void handleChange(isWanted)}
          />
        </Form>
        <TextComponent color="grey800" style={styles.description}>
          {t('screens.biometric_auth.settings_description')}
        </TextComponent>
      </Screen>
    </ScreenProvider>
  )
})

export default BiometricAuth

const styles = StyleSheet.create({
  illustration: { alignItems: 'center', paddingVertical: spacing['2xl'] },
  description: { marginTop: spacing.sm, marginHorizontal: screenDimens.horizontalSpacing },
})
