/*
 * Lets a person write a title and, if they like, some content, starting from a draft.
 * react-hook-form holds the values while the form is mounted; the parent hears of each change
 * through onChange and can keep it as the next draft.
 */
import { useEffect } from 'react'
import { FormProvider, useForm } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'
import { ControlledTextField } from '@/orlim/molecules/controlledFields'
import { useEffectEvent } from '@/platform/useEffectEvent'

export interface Feedback {
  title: string
  /** Absent as long as nothing was typed. */
  content?: string
}

interface FeedbackFormProps {
  /** What was written before. */
  draft: Feedback
  /**
   * Also gets values that aren't valid yet.
   */
  onChange: (feedback: Feedback) => void
  /**
   * Gets values that have passed both rules, as handleSubmit validates before it calls this.
   */
  onSubmit: (feedback: Feedback) => void
}

export default function FeedbackForm({ draft, onChange, onSubmit }: FeedbackFormProps) {
  const { t } = useTranslation()
  // The draft serves as default values, so a parent that updates it on each change doesn't
  // overwrite what is being typed. Validating on change keeps `isValid`, and with it the button,
  // up to date.
  const form = useForm<Feedback>({ mode: 'onChange', defaultValues: draft })
  const { subscribe } = form
  // Reaches the latest onChange without subscribing anew when the parent passes another function.
  const handleChange = useEffectEvent(onChange)
  // `subscribe` returns the function that ends the subscription, which the effect hands on as its
  // clean-up.
  useEffect(
    () => subscribe({ formState: { values: true }, callback: ({ values }) => handleChange(values) }),
    [subscribe],
  )
  // Gives true or the message to show, as `validate` expects; a text of two spaces trims to
  // nothing and gets the message. The content rule lets `undefined` pass, so an untouched field
  // doesn't block sending, but an empty string does.
  const isFilled = (text: string) =>
    text.trim() !== '' || t('screens.tasks.types.data_collection.mandatory_field')

  return (
    <FormProvider {...form}>
      <View style={styles.form}>
        <View style={styles.texts}>
          <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold">
            {t('screens.feedback_dialog.heading')}
          </TextComponent>
          <TextComponent fontSize="16" color="grey800">
            {t('screens.feedback_dialog.description')}
          </TextComponent>
        </View>
        <ControlledTextField
          name="title"
          rules={{ validate: isFilled }}
          mandatory
          placeholder={t('screens.feedback_dialog.title_placeholder')}
        />
        <ControlledTextField
          name="content"
          rules={{ validate: (text?: string) => text === undefined || isFilled(text) }}
          mandatory
          multiline
          multilineHeight={120} // leaves room for the keyboard on small phones
          placeholder={t('screens.feedback_dialog.content_placeholder')}
        />
        <Button
          fullWidth
          title={t('screens.feedback_dialog.submit')}
          enabled={form.formState.isValid}
          onPress={() => void form.handleSubmit(onSubmit)()}
        />
      </View>
    </FormProvider>
  )
}

const styles = StyleSheet.create({
  form: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingTop: spacing.xs, paddingBottom: spacing.xl },
  texts: { gap: spacing.xs },
})
