import { makeAutoObservable, observable } from 'mobx'

export type WidgetState = 'loading' | 'error' | 'empty' | 'with_content'

/** How the widgets of one list are doing, each by its identifier. */
export class WidgetsStore {
  readonly widgetStates = new Map<string, WidgetState>()
  /** What a widget has loaded, for its press. */
  readonly widgetData = observable.map<string, unknown>({}, { deep: false })
  readonly widgetSortingValues = new Map<string, number>()

  constructor() {
    makeAutoObservable(this, { widgetData: false })
  }

  get someWidgetsLoading() {
    return [...this.widgetStates.values()].includes('loading')
  }

  /** Also true of a list without widgets. */
  get isEveryWidgetEmpty() {
    return [...this.widgetStates.values()].every(state => state === 'empty')
  }

  setWidgetState(identifier: string, state: WidgetState) {
    this.widgetStates.set(identifier, state)
  }

  setWidgetData(identifier: string, data: unknown) {
    this.widgetData.set(identifier, data)
  }

  setWidgetSortingValue(identifier: string, value: number) {
    this.widgetSortingValues.set(identifier, value)
  }

  getWidgetData(identifier: string) {
    return this.widgetData.get(identifier)
  }
}
