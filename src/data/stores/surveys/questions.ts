export const QuestionType = {
  rating: 'rating',
  text: 'text',
  single_choice: 'single_choice',
  /** A number, whatever its name says. */
  cents: 'cents',
} as const
export type QuestionType = (typeof QuestionType)[keyof typeof QuestionType]

/** The questions that sum a review up. */
export const ScoreTypes = { Rating: 'score_rating', Comment: 'score_comment' } as const

interface ChoiceOption {
  label: string
  value: string | number
}

interface QuestionField {
  id: number
  label: string
  required: boolean
  field_type: string
  min_value?: number | null
  max_value?: number | null
  choice_options?: readonly ChoiceOption[] | null
}

/** A question as the platform puts it. */
export interface QuestionAttributes {
  custom_field: QuestionField
  surveys_question_category_id?: number | null
  surveys_question_category?: { name: string } | null
  question_type?: string
}

const isQuestionType = (text: string): text is QuestionType => Object.hasOwn(QuestionType, text)

export class QuestionModel {
  constructor(private readonly question: QuestionAttributes) {}

  get id() {
    return this.customField.id
  }

  get customField() {
    return this.question.custom_field
  }

  get label() {
    return this.customField.label
  }

  get required() {
    return this.customField.required
  }

  get surveysQuestionCategoryId() {
    return this.question.surveys_question_category_id
  }

  get surveysQuestionCategoryName() {
    return this.question.surveys_question_category?.name
  }

  get questionScoreType() {
    return this.question.question_type
  }

  /** How it is answered; nothing for a kind of question that the app can't ask. */
  type(): QuestionType | undefined {
    const { field_type } = this.customField
    return isQuestionType(field_type) ? field_type : undefined
  }
}

export class RatingQuestionModel extends QuestionModel {
  get minValue() {
    return this.customField.min_value ?? 0
  }

  get maxValue() {
    return this.customField.max_value ?? 0
  }
}

export class SingleChoiceQuestionModel extends QuestionModel {
  get choiceOptions() {
    return this.customField.choice_options ?? []
  }
}

export function createQuestionModel(question: QuestionAttributes): QuestionModel {
  const { field_type } = question.custom_field
  if (field_type === QuestionType.rating) return new RatingQuestionModel(question)
  if (field_type === QuestionType.single_choice) return new SingleChoiceQuestionModel(question)
  return new QuestionModel(question)
}

/** What somebody has answered, by the ids of the questions. */
export type Answers = Readonly<Record<number, unknown>>

/** Zero is an answer: the lowest mark of many scales. Blanks alone are none. */
const isAnswer = (value: unknown): boolean =>
  typeof value === 'string'
    ? value.trim() !== ''
    : value !== undefined && value !== null && !Number.isNaN(value)

/** Whether the answers can go out: every question that must be answered is. */
export const areAnswersComplete = (questions: readonly QuestionModel[], answers: Answers): boolean =>
  questions.every(({ id, required }) => !required || isAnswer(answers[id]))
