import { makeAutoObservable, observable } from 'mobx'

import { createSingleton } from '@/core/state'
import type { Answers } from '@/data/stores/surveys'

type FormKind = 'survey' | 'review' | 'enps'

/** What somebody has answered to one set of questions. It is sent once. */
export class AnswerSheet {
  answers: Answers = {}
  /** By competency, the chosen place on its scale, as the platform wants both. */
  assessments: Readonly<Record<string, string>> = {}
  state: 'open' | 'sending' | 'sent' = 'open'

  constructor() {
    makeAutoObservable(this, { answers: observable.ref, assessments: observable.ref }, { autoBind: true })
  }

  setAnswer(questionId: number, value: unknown) {
    this.answers = { ...this.answers, [questionId]: value }
  }

  setAssessment(competencyId: string, place: string) {
    this.assessments = { ...this.assessments, [competencyId]: place }
  }

  become(state: AnswerSheet['state']) {
    this.state = state
  }
}

/**
 * The sheets that are being written on. Nobody types ten minutes' worth twice: a sheet outlives its screen, which a
 * followed link takes away, until it has been sent or its writer has left it for good.
 */
class AnswerSheets {
  private readonly sheets = new Map<string, AnswerSheet>()

  open(kind: FormKind, questionGroupId: number): AnswerSheet {
    const key = `${kind} ${questionGroupId}`
    const sheet = this.sheets.get(key) ?? new AnswerSheet()
    this.sheets.set(key, sheet)
    return sheet
  }

  drop(sheet: AnswerSheet) {
    for (const [key, held] of this.sheets) if (held === sheet) this.sheets.delete(key)
  }

  reset() {
    this.sheets.clear()
  }
}

export const answerSheets = createSingleton(AnswerSheets, { emptiedAtLogout: true })
