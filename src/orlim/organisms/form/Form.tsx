import { zodResolver } from '@hookform/resolvers/zod'
import { Fragment, type RefObject, useCallback, useEffect } from 'react'
import { type FieldErrors, FormProvider, useForm, useFormState, useWatch } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import type { z } from 'zod'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { screenDimens, spacing } from '@/orlim/foundations/tokens'
import { MissingParts } from '@/orlim/molecules/MissingParts'
import { loadingStore } from '@/orlim/stores/loadingStore'
import { useEffectEvent, useLatestCallback } from '@/platform/useEffectEvent'

import { FieldByType } from './FieldByType'
import type { FormSection, FormValues } from './types'

interface FormProps {
  /** A function is asked again after each change, so that a section can depend on another field. */
  sections: readonly FormSection[] | ((values: FormValues) => readonly FormSection[]) | undefined
  schema: z.ZodType<FormValues, FormValues>
  /** Other values start the form anew. The same ones, loaded again, leave alone what was typed. */
  defaultValues?: FormValues
  onValuesChange?: (values: FormValues) => void
  setValues?: (values: FormValues) => void
  onSubmit?: (values: FormValues) => unknown
  onError?: (errors: FieldErrors<FormValues>) => void
  /** Receives, once, what the screen's own button is to call. */
  setOnSubmit?: (submit: () => Promise<void>) => void
  setIsValid?: (isValid: boolean) => void
  /** Tells at the start what is wrong in fields that can be changed, not only once they were touched. */
  showsErrorsAtOnce?: boolean
  dirtyFieldsRef?: RefObject<string[]>
  setDirtyFields?: (isDirty: true) => void
}

/** Whether a mandatory field is still empty, in hidden sections too. A zero counts as empty. */
function isAnySectionInvalid(values: FormValues, sections: readonly FormSection[]): boolean {
  const mandatory = sections.flatMap(({ fields = [] }) =>
    fields.filter(field => field.mandatory).map(({ name }) => name),
  )
  return mandatory.some(name => name in values && !values[name])
}

/** A form told as sections of typed fields. The screen draws the button; the form says when it may be pressed. */
export function Form({
  sections: givenSections,
  schema,
  defaultValues,
  onValuesChange,
  setValues,
  onSubmit,
  onError,
  setOnSubmit,
  setIsValid,
  showsErrorsAtOnce = false,
  dirtyFieldsRef,
  setDirtyFields,
}: FormProps) {
  const form = useForm<FormValues>({ mode: 'all', defaultValues, resolver: zodResolver(schema) })
  const { control, getValues, reset, subscribe, trigger, handleSubmit } = form
  const values = useWatch({ control })
  const { dirtyFields, errors } = useFormState({ control })

  const toSections = (held: FormValues) =>
    (typeof givenSections === 'function' ? givenSections(held) : givenSections) ?? []
  const sections = toSections(values)
  const isRight = (held: FormValues) =>
    schema.safeParse(held).success && !isAnySectionInvalid(held, toSections(held))

  const startAnew = useEffectEvent(() => {
    if (defaultValues) reset(defaultValues)
  })
  const defaultsText = JSON.stringify(defaultValues)
  useEffect(() => startAnew(), [defaultsText])

  // The library judges only the field that changes, but a rule may join several: one can put another right, or wrong.
  const judge = useEffectEvent(() => {
    const fields = sections.flatMap(section => section.fields ?? [])
    const open = fields.flatMap(({ name, enabled }) => (enabled === false ? [] : [name]))
    const judged = showsErrorsAtOnce ? open : Object.keys(errors)
    if (judged.length > 0) void trigger(judged)
  })
  const valuesText = JSON.stringify(values)
  useEffect(() => judge(), [defaultsText, valuesText])

  const isValid = isRight(values)
  const tellValidity = useEffectEvent(() => setIsValid?.(isRight(getValues())))
  useEffect(() => tellValidity(), [isValid]) // other records, and what is chosen elsewhere, change the rules

  const tell = useEffectEvent((held: FormValues) => {
    onValuesChange?.(held)
    setValues?.(held)
    setIsValid?.(isRight(held)) // last: whoever joins the two has the new values by then
  })
  // Not once it is drawn: a phone that lags hands the last letters over together with the press that saves them.
  useEffect(() => {
    const tellLatest = () => tell(getValues()) // one field may change another before this one is told
    tellLatest()
    return subscribe({ formState: { values: true }, callback: tellLatest })
  }, [getValues, subscribe])

  const dirtyNames = Object.keys(dirtyFields)
  const reportDirtyFields = useEffectEvent(() => {
    if (dirtyFieldsRef) dirtyFieldsRef.current = dirtyNames
    if (dirtyNames.length > 0) setDirtyFields?.(true)
  })
  const dirtyText = dirtyNames.join()
  useEffect(() => reportDirtyFields(), [dirtyText, valuesText])

  const send = useLatestCallback(async (accepted: FormValues) => {
    loadingStore().setLoading(true)
    try {
      await onSubmit?.(accepted)
    } finally {
      loadingStore().setLoading(false)
    }
  })
  const fail = useLatestCallback((failures: FieldErrors<FormValues>) => onError?.(failures))
  const submit = useCallback(() => handleSubmit(send, fail)(), [handleSubmit, send, fail])
  const handOverSubmit = useEffectEvent(() => {
    setOnSubmit?.(submit) // whatever it returns would be called when the form closes
  })
  useEffect(() => handOverSubmit(), [submit])

  const shown = sections.filter(({ visible }) => visible !== false)
  return (
    <FormProvider {...form}>
      <View style={styles.form}>
        {shown.map((section, index) => (
          <Fragment key={section.title}>
            <Section section={section} />
            {index < shown.length - 1 && <Divider />}
          </Fragment>
        ))}
      </View>
    </FormProvider>
  )
}

const Section = ({
  section: { title, description, fields = [], questions = [], component },
}: {
  section: FormSection
}) => (
  <View style={styles.section}>
    <View style={styles.heading}>
      {!!title && (
        <TextComponent accessibilityRole="header" fontSize="18" fontWeight="semibold">
          {title}
        </TextComponent>
      )}
      {!!description && <TextComponent color="grey800">{description}</TextComponent>}
    </View>
    {fields.map(field => field.visible !== false && <FieldByType key={field.name} field={field} />)}
    <MissingParts questions={questions} />
    {component}
  </View>
)

export const Divider = () => <View style={styles.divider} />

const styles = StyleSheet.create({
  form: { flex: 1, gap: spacing.xl },
  section: { gap: spacing.xl },
  heading: { gap: spacing.xs },
  divider: {
    height: 1,
    marginVertical: spacing.sm,
    marginHorizontal: -screenDimens.horizontalSpacing, // from edge to edge, and no further: a screen could be pushed sideways
    backgroundColor: baseColors.grey400,
  },
})
