/*
 * Keeps the course of one poll: a position in a fixed list of steps, a response that collects the
 * answers, and a flag that ends it. Starting, rating, going back and finishing log events that
 * share the same basic properties. Rating also starts a short timer that leads on by itself, while
 * the later steps wait for goOn. MobX makes the getters computed, so observers follow the step.
 * After finish, rate, goOn and goBack do nothing.
 */
import { makeAutoObservable } from 'mobx'

import { log, logEvents } from '@/core/analytics'
import type { TranslationKey } from '@/core/i18n'

import type { NPSSurveyResponseModel } from './stores'

interface Step {
  name: 'rate' | 'categorySelection' | 'feedback'
  snapPoints: (number | string)[]
  /** Without a button, the answer itself leads on. */
  buttonKey?: TranslationKey
}

const RATE: Step = { name: 'rate', snapPoints: [300] }
const STEPS: readonly Step[] = [
  RATE,
  { name: 'categorySelection', snapPoints: ['90%'], buttonKey: 'old_nps.continue' },
  { name: 'feedback', snapPoints: [400], buttonKey: 'old_nps.submit' },
]

const NPS_VERSION = 'v0'
/** The score out of ten, by stars. */
const RATING_TO_SCORE = [0, 0, 2, 5, 8, 10]
const MOST_CATEGORIES = 3
/** So long the stars stay to be seen. */
const PAUSE_AFTER_RATING = 300

function getScoreCategory(score: number | undefined) {
  // Zero is a real score, that of one star, so only undefined counts as unanswered.
  if (score === undefined) return null
  if (score >= 9) return 'promoter'
  return score >= 7 ? 'passive' : 'detractor'
}

/** Where somebody is in the poll, and what they have answered so far. */
export class Poll {
  private stepId = 0
  private isOver = false
  private wayOn?: ReturnType<typeof setTimeout> = undefined

  constructor(
    readonly response: NPSSurveyResponseModel,
    private readonly attempt: number | null | undefined,
  ) {
    // The timer handle is no state to observe; being private, it has to be named in the type
    // argument before it can be excluded.
    makeAutoObservable<this, 'wayOn'>(this, { response: false, wayOn: false })
    log(logEvents.nps.completeNpsSurveyStart, this.round)
  }

  get step(): Step {
    return STEPS[this.stepId] ?? RATE
  }

  get isFirstStep(): boolean {
    return this.stepId === 0
  }

  get isLastStep(): boolean {
    return this.stepId === STEPS.length - 1
  }

  /** One to five stars. */
  get rating(): number | undefined {
    // Zero stands twice in the table, so the last match is taken: a score of 0 gives one star, not
    // none.
    const score = this.response.get('score')
    return score === undefined ? undefined : RATING_TO_SCORE.lastIndexOf(score)
  }

  get chosen(): readonly string[] {
    return this.response.get('selected_categories') ?? []
  }

  get isFull(): boolean {
    return this.chosen.length >= MOST_CATEGORIES
  }

  rate(rating: number) {
    if (this.isOver) return
    this.response.set({ score: RATING_TO_SCORE[rating] })
    log(logEvents.nps.completeNpsSurveyScore, { ...this.round, ...this.result })
    clearTimeout(this.wayOn) // a second star corrects the first one, and skips nothing
    // The step is checked when the timer fires, not when it is set: whoever has gone on by hand
    // within the 300 ms isn't pushed one step further.
    this.wayOn = setTimeout(() => this.isFirstStep && this.goOn(), PAUSE_AFTER_RATING)
  }

  toggle(category: string) {
    const isChosen = this.chosen.includes(category)
    // Taking a chosen category back stays possible when three are chosen; only a fourth is
    // refused.
    if (!isChosen && this.isFull) return
    const others = this.chosen.filter(name => name !== category)
    this.response.set({ selected_categories: isChosen ? others : [...others, category] })
  }

  write(feedback: string) {
    this.response.set({ feedback })
  }

  goOn() {
    if (!this.isOver && !this.isLastStep) this.stepId += 1
  }

  goBack() {
    if (this.isOver || this.isFirstStep) return
    log(logEvents.nps.completeNpsSurveyGoBack, this.round)
    this.stepId -= 1
  }

  /** Ends the poll with what has been answered until now; false when it was over before. */
  finish(): boolean {
    if (this.isOver) return false
    this.isOver = true
    const properties = { ...this.round, ...this.result, nps_comments: this.response.get('feedback') }
    // The position alone decides: ending at the feedback step counts as success even with no star
    // and no words.
    if (this.isLastStep) log(logEvents.nps.completeNpsSurveySuccess, properties)
    else log(logEvents.nps.completeNpsSurveyCancel, { ...properties, nps_step: this.step.name })
    return true
  }

  private get round() {
    return { nps_version: NPS_VERSION, nps_attempt: this.attempt }
  }

  private get result() {
    const score = this.response.get('score')
    return { nps_score: score, nps_score_category: getScoreCategory(score) }
  }
}
