/*
 * Describes the surveys, eNPS forms and reviews that the sandbox starts with, as plain seeds. Each
 * question comes from the helper for its kind of answer, whose last argument adds or overrides
 * fields such as question_type. Answers are looked up by question id, so ids must differ within a
 * form; here each form keeps to a hundred of its own, such as 101 to 104.
 */
import type { QuestionAttributes } from '@/data/stores/surveys'

import { type Said, Sentence } from '../../core/texts'
import { choice, date, inCategory, number, rating, text } from './questions'

/**
 * A dueInDays of 0, as in the half-year review, is a deadline and differs from leaving it out, so
 * test it against undefined and not for truth. The competencies are ids from competencies.ts.
 */
interface FormSeed {
  /**
   * surveys/index.ts lists the forms by this, each kind at a route of its own.
   */
  kind: 'survey' | 'enps' | 'review'
  /** What asks for it: a workflow such as an onboarding; without, somebody in the company. */
  source?: 'workflow_survey'
  /**
   * Where inboxText mentions the form, the name is written there a second time, so change both
   * together.
   */
  name: string
  description: string
  anonymous: boolean
  /**
   * Either plain text or a Sentence, which keeps the name apart from the words around it, so that
   * one wording serves whatever name is put in.
   */
  inboxText: Said
  icon: string
  /** Without them it may be answered at any time. */
  dueInDays?: number
  /**
   * Whether one may be skipped is read from custom_field.required when the answers arrive. Some
   * ratings begin at 0, so 0 has to count as an answer.
   */
  questions: QuestionAttributes[]
  /** Of reviews: what the person is to be assessed in. */
  competencies?: number[]
}

/**
 * One object serves several questions, so don't change it in place.
 */
const WORKPLACE = inCategory(21, 'Workplace')
/**
 * To set more than this on a question, spread it into a new object, as question 505 does to add
 * that it isn't required.
 */
const TEAM = inCategory(7, 'Team')

/** Everybody is asked these. */
export const FORMS: FormSeed[] = [
  {
    kind: 'survey',
    name: 'How is the new oven?',
    description: 'Three short questions.',
    anonymous: false,
    inboxText: new Sentence('Answer the survey “{{name}}”', { name: 'How is the new oven?' }),
    icon: 'comment-small',
    dueInDays: 5,
    questions: [
      rating(101, 'How happy are you with it?', [1, 5]),
      choice(102, 'Which programme do you use most?', { stone: 'Stone', steam: 'Steam' }, WORKPLACE),
      number(103, 'Trays in an hour?', WORKPLACE),
      text(104, 'What would make it better?'),
    ],
  },
  {
    kind: 'enps',
    name: 'Would you recommend us?',
    description: 'From 0, not at all, to 10, to everybody.',
    anonymous: true,
    inboxText: 'Tell us how it is to work here',
    icon: 'thumbs-up',
    questions: [
      rating(201, 'How likely would you recommend Horno Aurora as a place to work?', [0, 10]),
      text(202, 'Why?'),
    ],
  },
  {
    kind: 'review',
    name: 'Half-year review',
    description: 'Look back, and ahead.',
    anonymous: false,
    inboxText: 'Complete your review',
    icon: 'performance-m',
    dueInDays: 0,
    questions: [
      text(301, 'What went well?', { required: true }),
      rating(302, 'Overall', [1, 5], { question_type: 'score_rating' }),
      text(303, 'Next steps', { question_type: 'score_comment' }),
    ],
    competencies: [3301],
  },
]

/** One person is asked these as well, the review as a peer of the manager. */
export const FURTHER_FORMS: FormSeed[] = [
  {
    kind: 'survey',
    name: 'Well-being at Horno Aurora, second half of the year',
    description:
      'How you are, what the work does to you, and what we could do about it. Nobody at the company learns who has written what.',
    anonymous: true,
    inboxText: 'Tell us how you are',
    icon: 'comment-small',
    questions: [
      rating(
        501,
        'Thinking of the last four weeks, early shifts and weekends included: how often have you come home too tired for what you had wanted to do there?',
        [0, 10],
      ),
      date(502, 'When was your last free weekend?'),
      text(503, 'What would help?'),
      choice(
        504,
        'Do you feel heard in your team?',
        { 1: 'Always', 2: 'Mostly', 3: 'Only when something has gone wrong, and then by everybody at once' },
        TEAM,
      ),
      rating(505, 'And how much do you listen?', [1, 4], { ...TEAM, required: false }),
      number(506, 'How many degrees is it where you work?', WORKPLACE),
    ],
  },
  {
    kind: 'review',
    name: 'Feedback for those who lead',
    description: 'What you say is put together with what others say.',
    anonymous: true,
    inboxText: new Sentence('Give {{name}} your feedback', { name: 'Marta Quintana' }),
    icon: 'performance-m',
    dueInDays: 9,
    questions: [
      text(601, 'What should she go on with?', { required: true }),
      rating(602, 'She says what she expects', [1, 5], TEAM),
      text(603, 'Anything else?', { question_type: 'score_comment' }),
    ],
    competencies: [3302, 3301, 3303],
  },
]

/** Everybody who joins is asked this, by the company's onboarding. */
export const WELCOME: FormSeed = {
  kind: 'survey',
  source: 'workflow_survey',
  name: 'Your first days',
  description: 'Two short questions.',
  anonymous: false,
  inboxText: new Sentence('Answer the survey “{{name}}”', { name: 'Your first days' }),
  icon: 'comment-small',
  questions: [rating(401, 'How were they?', [1, 5]), text(402, 'What did you miss?')],
}
