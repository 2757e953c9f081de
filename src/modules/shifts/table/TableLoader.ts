import type { OperationVariables } from '@apollo/client'
import { action, makeAutoObservable, observable, reaction, runInAction } from 'mobx'

import { dateToBackendString } from '@/core/dates'
import { getCurrentCompanyId } from '@/data/context'
import { ShiftsRowsDocument } from '@/data/graphql/generated/operations/ShiftsRows'
import { StatsDocument, type StatsQuery } from '@/data/graphql/generated/operations/Stats'
import { fetchShiftEmployees } from '@/data/stores/planning'

import { ShiftsRowModel, type ShiftsRowNode } from '../records/ShiftsRowModel'
import { StatsCollection } from '../records/StatsCollection'
import { followAnswer, type Followed } from './followAnswer'
import type { ShiftsCalendarStore } from './ShiftsCalendarStore'

export const MAX_ITEMS_PER_PAGE = 15

type Nodes = readonly ShiftsRowNode[]
type StatsNode = NonNullable<StatsQuery['shiftManagement']>['statsConnection']['nodes'][number]

const noProblems = new StatsCollection()

/**
 * Fills the table with what its week, search and filter ask for. When one of them changes, the former answers are let
 * go: a late one can't bring its rows into the new week.
 */
export class TableLoader {
  isLoadingMore = false
  hasFailed = false
  /** The rows page by page, as the platform tells them. */
  private pages: readonly Nodes[] = []
  private stats: StatsCollection | undefined = undefined
  /** Whether the employees were asked for: the clock of their workplace, or else the phone's, decides on a shift's day. */
  private areEmployeesSettled = false
  private hasEmployees = false
  private followed: Followed[] = []
  /** Of the rows that are shown, and no others: the cache keeps the nodes of every week that somebody has seen. */
  private models = new Map<ShiftsRowNode, ShiftsRowModel>()
  private shownStats: StatsCollection | undefined = undefined

  constructor(private readonly store: ShiftsCalendarStore) {
    makeAutoObservable<this, 'store' | 'followed' | 'models' | 'pages' | 'stats' | 'shownStats'>(this, {
      store: false,
      followed: false,
      models: false,
      shownStats: false,
      pages: observable.ref,
      stats: observable.ref,
    })
  }

  get isLoading(): boolean {
    return !this.isComplete && !this.hasFailed
  }

  get hasMorePages(): boolean {
    return this.pages.at(-1)?.length === MAX_ITEMS_PER_PAGE
  }

  /** The result ends it. */
  start(): () => void {
    void this.fetchEmployees()
    const stopWatching = reaction(
      () => {
        const { dateRange, search, locationId, teamId } = this.store
        return { dateRange, search, locationId, teamId }
      },
      () => this.load(),
      { fireImmediately: true },
    )
    return () => {
      stopWatching()
      this.letGo()
    }
  }

  /** Empties the table and asks anew. */
  load(): void {
    this.letGo()
    this.pages = []
    this.stats = undefined
    this.hasFailed = false
    this.isLoadingMore = false
    this.store.setShowMore(false)
    this.store.resetData([])
    this.followStats()
    this.followPage(1)
  }

  /** Brings what is shown up to date, without a sign of it. */
  refresh(): void {
    if (!this.hasEmployees) void this.fetchEmployees()
    if (this.hasFailed) this.load()
    else this.followed.forEach(answer => answer.askAgain())
  }

  loadNextPage(): void {
    if (this.isLoadingMore || !this.hasMorePages) return
    this.isLoadingMore = true
    this.followPage(this.pages.length + 1)
  }

  private get isComplete(): boolean {
    return this.areEmployeesSettled && !!this.stats && this.pages.length > 0
  }

  private async fetchEmployees() {
    const hasEmployees = await fetchShiftEmployees().then(
      () => true,
      () => false,
    )
    runInAction(() => {
      this.hasEmployees = hasEmployees
      this.areEmployeesSettled = true
      this.models.clear() // a shift keeps the day that it was found on
      this.show()
    })
  }

  private followStats() {
    const variables = {
      companyId: getCurrentCompanyId() ?? 0,
      startDate: dateToBackendString(this.store.from),
      endDate: dateToBackendString(this.store.to),
    }
    let known: StatsNode | undefined
    const take = (stats: StatsCollection) => {
      this.stats = stats
      this.show()
    }
    this.follow(StatsDocument, variables, {
      onData: action(({ shiftManagement }) => {
        const [node] = shiftManagement?.statsConnection.nodes ?? []
        if (!this.stats || node !== known) take(node ? StatsCollection.buildFromGraphQL(node) : noProblems)
        known = node
      }),
      onFailure: action(() => take(noProblems)), // rows without marks are better than none
    })
  }

  private followPage(page: number) {
    const { from, to, search, locationId, teamId } = this.store
    const variables = {
      currentEmployeeFirst: true,
      startAt: dateToBackendString(from),
      endAt: dateToBackendString(to),
      locationId,
      teamId,
      search,
      page,
      perPage: MAX_ITEMS_PER_PAGE,
    }
    const answer = this.follow(ShiftsRowsDocument, variables, {
      onData: action(({ shiftManagement }) => {
        const nodes = shiftManagement?.employeesPermissionsConnection.nodes ?? []
        this.pages = [...this.pages.slice(0, page - 1), nodes, ...this.pages.slice(page)]
        this.hasFailed = false
        if (page === this.pages.length) this.isLoadingMore = false
        this.show()
      }),
      onFailure: action(() => {
        if (page === 1) {
          this.hasFailed = true
          return
        }
        answer.end()
        this.followed = this.followed.filter(other => other !== answer)
        this.isLoadingMore = false
        this.store.setShowMore(true) // the same page can be asked for again
      }),
    })
  }

  private follow<Data, Variables extends OperationVariables>(
    ...question: Parameters<typeof followAnswer<Data, Variables>>
  ) {
    const answer = followAnswer(...question)
    this.followed.push(answer)
    return answer
  }

  private letGo() {
    this.followed.forEach(answer => answer.end())
    this.followed = []
  }

  /** Rows wait for the employees and the statistics: their cells are drawn with both. */
  private show() {
    if (!this.isComplete || !this.stats) return
    const nodes = new Map(this.pages.flat().map(node => [node.id, node])) // who joins moves others to the next page
    const { models } = this
    this.models = new Map(
      [...nodes.values()].map(node => [node, models.get(node) ?? ShiftsRowModel.buildFromGraphQL(node)]),
    )
    const rows = [...this.models.values()]
    const shown = this.store.dataShiftsRows
    if (this.stats === this.shownStats && shown.every((row, index) => row === rows[index])) {
      this.store.addData(rows.slice(shown.length))
      return
    }
    this.shownStats = this.stats
    this.store.resetStats(this.stats)
    this.store.resetData(rows)
  }
}
