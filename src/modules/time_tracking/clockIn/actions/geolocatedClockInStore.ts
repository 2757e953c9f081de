import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'
import type { LocationModel } from '@/data/context'
import type { Position } from '@/platform/location'

import { Actions, type ClockAction, type Prerequisite } from './clockActions'

/** Metres. What is known less exactly only counts once nothing better comes. */
const ACCURATE_WITHIN = 100

export interface WatchedPosition extends Position {
  precisionGranted: boolean
}

type OnPosition = (prerequisite: Prerequisite) => void

interface Presentation {
  clockAction: ClockAction
  /** Called once at most, and never when the person closes the sheet. */
  action: OnPosition
  workplace?: LocationModel | null
  locationType?: string | null
}

/** The clock action that waits until the position sheet has found out where the person is. */
export class GeolocatedClockInStore {
  shouldShow = false
  action: OnPosition | null = null
  clockAction: ClockAction = Actions.clockIn
  currentPosition: WatchedPosition | null = null
  workplace: LocationModel | null = null
  locationType: string | null = null
  /** Still waiting for a position that is exact enough. */
  loading = true
  locationEnabled = false
  /** The position is being handed over. */
  performingAction = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false })
  }

  get isAccurate(): boolean {
    const accuracy = this.currentPosition?.coords.accuracy
    return Boolean(accuracy) && Number(accuracy) <= ACCURATE_WITHIN
  }

  present({ clockAction, action, workplace, locationType }: Presentation) {
    this.clockAction = clockAction
    this.action = action
    this.workplace = workplace || null
    this.locationType = locationType || null
    this.searchAnew()
    this.shouldShow = true
  }

  /** Only where somebody is from now on counts. */
  searchAnew() {
    this.currentPosition = null
    this.reload()
  }

  reload() {
    this.loading = true
    this.performingAction = false
  }

  close() {
    this.shouldShow = false
    this.action = null
    this.currentPosition = null
    this.loading = false
  }

  setCurrentPosition(position: WatchedPosition) {
    this.currentPosition = position
    if (this.isAccurate) this.loading = false
  }

  setLocationEnabled(isEnabled: boolean) {
    this.locationEnabled = isEnabled
  }

  stopLoading() {
    this.loading = false
  }

  setPerformingAction(isPerforming: boolean) {
    this.performingAction = isPerforming
  }
}

export const geolocatedClockInStore = createSingleton(GeolocatedClockInStore)
