/*
 * Turns a stored answer of unknown type into the input for one kind of question, and hands what is
 * entered back through `onChange`. The inputs share one set of props and sit in the same
 * `Question` frame. Rating, text and choice keep no state and draw what the stored value says. The
 * number input also holds the typed text, and passes on a number, a text that could not be read,
 * or nothing. That leftover text is what the check at the end looks for among the answers.
 */
import { useId, useState } from 'react'
import { StyleSheet } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { readNumber, writeNumber } from '@/core/money'
import {
  type Answers,
  type QuestionModel,
  QuestionType,
  type RatingQuestionModel,
  type SingleChoiceQuestionModel,
} from '@/data/stores/surveys'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { describeError } from '@/orlim/molecules/describeBy'
import { TextInput } from '@/orlim/molecules/TextInput'

import { Question } from './Question'
import { RatingSlider } from './RatingSlider'
import { SingleChoice } from './SingleChoice'

interface QuestionInputProps<Asked extends QuestionModel = QuestionModel> {
  questionNumber: string
  question: Asked
  value: unknown
  onChange: (value: unknown) => void
}

/**
 * Picks out what the frame needs, so that `value` and `onChange` are not spread onto it.
 */
const frameOf = ({ question: { label, required }, questionNumber }: QuestionInputProps) => ({
  label,
  required,
  questionNumber,
})

/**
 * An answer that is no number reaches the slider as undefined, which keeps a question without an
 * answer apart from one answered with 0.
 */
export const RatingQuestion = (props: QuestionInputProps<RatingQuestionModel>) => (
  <Question {...frameOf(props)}>
    <RatingSlider
      label={props.question.label}
      minimumValue={props.question.minValue}
      maximumValue={props.question.maxValue}
      value={typeof props.value === 'number' ? props.value : undefined}
      onChange={props.onChange}
    />
  </Question>
)

/**
 * Any value that is no text shows as an empty field. The typed text goes on unchanged, so a field
 * that has been emptied is stored as an empty text, where `NumberQuestion` would store undefined.
 */
export function TextQuestion(props: QuestionInputProps) {
  const { t } = useTranslation()
  return (
    <Question {...frameOf(props)}>
      <TextInput
        multiline
        autoCorrect
        autoCapitalize="sentences"
        accessibilityLabel={props.question.label}
        placeholder={t('screens.survey.questions.question.text.placeholder')}
        value={typeof props.value === 'string' ? props.value : ''}
        onChangeText={props.onChange}
        style={[styles.input, styles.lines]}
      />
    </Question>
  )
}

export const SingleChoiceQuestion = (props: QuestionInputProps<SingleChoiceQuestionModel>) => (
  <Question {...frameOf(props)}>
    <SingleChoice
      label={props.question.label}
      choiceOptions={props.question.choiceOptions}
      value={props.value}
      onChange={props.onChange}
    />
  </Question>
)

/**
 * Keeps what is typed: a number that is read and written anew at every key never gets its decimal mark or its minus. What is
 * no number stays a text, and `isEveryNumberReadable` holds the form back.
 */
export function NumberQuestion(props: QuestionInputProps) {
  const { t } = useTranslation()
  // Ties the message to the field: the same id goes to `describeError` and to the text below.
  const errorId = useId()
  // Read once, on mounting: a later change of `props.value` does not reach the field. A text that
  // was no number comes back just as it was typed, and a missing answer gives an empty field.
  const [text, setText] = useState(() =>
    typeof props.value === 'number' ? writeNumber(props.value) : String(props.value ?? ''),
  )
  // Blank input is no answer, hence undefined. With `??` a typed "0" stays the number 0, which
  // `||` would turn back into text. So "-1,5" gives -1.5, while "-" and "ten" come back as they
  // are.
  const read = (typed: string) => (typed.trim() ? (readNumber(typed) ?? typed) : undefined)
  // The two can differ: after "-1," the field still shows the comma, while the answer is already
  // -1.
  const handleChange = (typed: string) => {
    setText(typed)
    props.onChange(read(typed))
  }
  // Worked out from the text at each render and not stored, so the message goes as soon as the
  // text can be read, and is there at once when an unreadable answer is opened again.
  const error =
    typeof read(text) === 'string' ? t('screens.tasks.types.data_collection.invalid_number') : undefined
  return (
    <Question {...frameOf(props)}>
      <TextInput
        {...describeError(error, errorId)}
        keyboardType="numeric"
        accessibilityLabel={props.question.label}
        placeholder={t('screens.survey.questions.question.text.placeholder')}
        value={text}
        onChangeText={handleChange}
        style={styles.input}
      />
      {error && (
        <TextComponent id={errorId} accessibilityRole="alert" color="red1000">
          {error}
        </TextComponent>
      )}
    </Question>
  )
}

/** Whether nothing but numbers stands where one is asked for. */
export const isEveryNumberReadable = (questions: readonly QuestionModel[], answers: Answers) =>
  questions.every(
    question => question.type() !== QuestionType.cents || typeof answers[question.id] !== 'string',
  )

/**
 * `lines` follows `input` in the style list of the text question, so its minimum height is the one
 * that counts there.
 */
const styles = StyleSheet.create({
  input: {
    minHeight: dimensions.s48,
    padding: dimensions.s12,
    borderWidth: 1,
    borderColor: colors.grey400,
    borderRadius: borderRadius.abs08,
  },
  lines: { minHeight: dimensions.s96, textAlignVertical: 'top' },
})
