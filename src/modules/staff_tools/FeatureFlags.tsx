/*
 * Lists the editable feature flags as checkboxes and writes changes to a store on the device. The
 * component is an observer, so a change in the store draws the form anew. When the screen is
 * removed, the app is refreshed if the flags differ from those of the first render.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { z } from 'zod'

import { refreshApp } from '@/core/config'
import { useStackNavigation } from '@/core/navigation'
import { editableFeatureFlagsStore, featureStore } from '@/data/rights'
import { Card } from '@/orlim/atoms/Card'
import { screenDimens } from '@/orlim/foundations/tokens'
import { Form } from '@/orlim/organisms/form/Form'
import type { FormValues } from '@/orlim/organisms/form/types'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

const DESCRIPTION =
  'The feature flag values modified here will only be applied at a device level and will never be reflected on backend.'

/**
 * A flag that the platform does not know counts as off.
 */
const isOnPlatform = (id: string) => Boolean(featureStore().get(id)?.enabled)

/** Switches features on for this device that the platform still has off. */
const FeatureFlags = observer(function FeatureFlags() {
  const navigation = useStackNavigation()
  const store = editableFeatureFlagsStore()
  const flags = store.editableFeatures
  // As text, the flags can be compared by value, whether or not the store hands out a new array.
  const flagsText = JSON.stringify(flags)
  // `useState` keeps the text of the first render and ignores later ones.
  const [flagsAtFirst] = useState(flagsText)
  // `void` discards the result, as an effect may return nothing but a cleanup function.
  useEffect(() => void store.initialize(), [store])

  // However the screen is left: every other one was drawn with the flags as they were.
  const refreshWhereNeeded = useEffectEvent(() => {
    // A flag switched on and then reset gives the same text again, so no refresh follows.
    if (flagsText !== flagsAtFirst) void refreshApp()
  })
  // `addListener` returns the function that unsubscribes, which thereby becomes the cleanup. The
  // effect event sees the flags of the latest render, though the listener is added once per
  // navigation object.
  useEffect(() => navigation.addListener('beforeRemove', () => refreshWhereNeeded()), [navigation])

  const handleChange = (values: FormValues) => {
    // Form values are loosely typed; a missing one becomes false.
    const entries = Object.entries(values).map(([id, enabled]) => ({ id, enabled: Boolean(enabled) }))
    // An empty form, as before there are flags, must not write to the store.
    if (entries.length > 0) store.updateValues(entries)
  }

  // Reset is offered once a flag differs from its platform value. Schema, defaults and fields all
  // come from the same list and use the flag's id as name, so they have to stay in step. A field's
  // own `enabled` is the opposite of the flag's.
  return (
    <ScreenProvider
      title="Feature Flags"
      secondaryCtaTitle="Reset"
      secondaryShowCTA={flags.some(({ id, enabled }) => enabled !== isOnPlatform(id))}
      secondaryOnPressCTA={() => store.resetValues()}
    >
      <Screen>
        <Card style={styles.card}>
          <Form
            schema={z.object(Object.fromEntries(flags.map(({ id }) => [id, z.boolean()])))}
            defaultValues={Object.fromEntries(flags.map(({ id, enabled }) => [id, enabled]))}
            onValuesChange={handleChange}
            sections={[
              {
                title: '',
                description: DESCRIPTION,
                fields: flags.map(({ id, enabled }) => ({
                  type: 'checkbox',
                  name: id,
                  label: id.toUpperCase(),
                  enabled: !enabled,
                })),
              },
            ]}
          />
        </Card>
      </Screen>
    </ScreenProvider>
  )
})

export default FeatureFlags

const styles = StyleSheet.create({ card: { padding: screenDimens.horizontalSpacing } })
