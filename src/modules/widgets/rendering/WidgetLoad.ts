import type { ApolloClient } from '@apollo/client'
import { makeAutoObservable, observable } from 'mobx'

import { ErrorLogger } from '@/core/logging'

import type { Judgement, WidgetSource } from '../descriptors'
import type { WidgetState } from '../WidgetsStore'

export interface LoadingWidget<Judged extends Judgement> extends WidgetSource {
  data?: unknown
  afterFetch?(result: unknown): Judged | Promise<Judged>
}

type Question = Pick<ApolloClient.WatchQueryOptions, 'query' | 'variables'>

/**
 * What a widget has loaded, and what that amounts to. All of it changes at once, when a result has been judged, and not
 * for a result like the last: a card is drawn once for each answer that brings something new.
 */
export class WidgetLoad<Judged extends Judgement> {
  result: unknown = undefined
  judgement: Judged | undefined = undefined
  /** It could not be drawn. */
  isBroken = false
  private outcome: 'done' | 'failed' | undefined = undefined
  private newest: unknown = undefined
  private question: Question | undefined = undefined
  /** Number the questions. On a slow line, an earlier one may be answered last, with a day that is over. */
  private asked = 0
  private answered = 0

  constructor(
    private readonly widget: LoadingWidget<Judged>,
    private readonly client: ApolloClient,
  ) {
    makeAutoObservable<
      this,
      'widget' | 'client' | 'newest' | 'question' | 'asked' | 'answered' | 'getQuestion'
    >(
      this,
      {
        widget: false,
        client: false,
        newest: false,
        question: false,
        asked: false,
        answered: false,
        getQuestion: false,
        result: observable.struct,
        judgement: observable.struct,
      },
      { autoBind: true },
    )
    if (!widget.query && !widget.fetchData) void this.take(widget.data)
  }

  /** Until the widget has judged a result, it counts as empty; one that judges none has something to show at once. */
  get isEmpty() {
    return this.judgement ? this.judgement.isEmpty : this.widget.afterFetch !== undefined
  }

  get hasFailed() {
    return this.outcome === 'failed'
  }

  get refreshInterval() {
    return this.judgement?.refreshInterval
  }

  get state(): WidgetState {
    if (this.isBroken || this.hasFailed) return 'error'
    if (!this.outcome) return 'loading'
    return this.isEmpty ? 'empty' : 'with_content'
  }

  /** Loads, and follows what the cache learns of the answer. The result ends that. */
  start(): () => void {
    if (this.widget.fetchData) void this.reload()
    const question = this.getQuestion()
    if (!question) return () => {}
    const following = this.client
      .watchQuery({ ...question, notifyOnNetworkStatusChange: false })
      .subscribe(({ data, dataState, error }) => {
        if (error) this.giveUp()
        else if (dataState === 'complete') void this.take(data)
      })
    return () => following.unsubscribe()
  }

  /** Takes what the widget is given, where that changes. */
  follow(data: unknown) {
    if (data !== undefined && data !== this.newest) void this.take(data)
  }

  /** Asks again, whatever is known. What shows stays until there is something newer. */
  async reload(): Promise<void> {
    const { fetchData } = this.widget
    const question = this.getQuestion()
    const ask = fetchData ?? (question && (() => this.ask(question)))
    this.isBroken = false
    if (!ask) return
    const number = ++this.asked
    try {
      const result = await ask()
      if (number < this.answered) {
        if (!fetchData) await this.reload() // the cache has taken it already
        return
      }
      this.answered = number
      await this.take(result)
    } catch (error) {
      this.fail(error)
    }
  }

  breakDown() {
    this.isBroken = true
  }

  /** The variables are worked out once: they name the day on which the widget was first drawn. */
  private getQuestion() {
    const { query, queryVariables } = this.widget
    if (!query) return undefined
    const variables = typeof queryVariables === 'function' ? queryVariables() : queryVariables
    return (this.question ??= { query, variables })
  }

  private async ask(question: Question) {
    const context = { queryDeduplication: false } // an open question may be lost
    const { data } = await this.client.query({ ...question, fetchPolicy: 'network-only', context })
    return data
  }

  /** Has the widget judge a result, also one like the last: that may lead to further questions. */
  private take(result: unknown): void | Promise<void> {
    this.newest = result
    const settle = (judgement?: Judged) => {
      if (this.newest === result) this.settle(result, judgement) // or a later one has overtaken it
    }
    try {
      const judgement = this.widget.afterFetch?.(result)
      if (judgement instanceof Promise) return judgement.then(settle).catch(this.fail)
      settle(judgement)
    } catch (error) {
      this.fail(error)
    }
  }

  private settle(result: unknown, judgement: Judged | undefined) {
    this.outcome = 'done'
    this.result = result
    this.judgement = judgement
  }

  private fail(error: unknown) {
    ErrorLogger.trackError(error, { hint: 'A widget could not load' })
    this.giveUp()
  }

  private giveUp() {
    this.outcome ??= 'failed' // what is there stays
  }
}
