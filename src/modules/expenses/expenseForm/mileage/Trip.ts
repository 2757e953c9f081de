import { action, comparer, computed, makeObservable, observable, runInAction } from 'mobx'

import { toCents } from '@/core/money'

import type { WorkingCopy } from '../../records/workingCopy'
import { distance, metresOf, type Route } from './places/distance'
import type { PlaceDetails, Prediction } from './places/GoogleService'
import { isAsTyped } from './places/useGoogleAutocomplete'

/** The two ends of a trip, by the names of their attributes. */
export const ENDS = {
  origin: { name: 'from', latitude: 'origin_latitude', longitude: 'origin_longitude' },
  destination: { name: 'to', latitude: 'destination_latitude', longitude: 'destination_longitude' },
} as const

export type End = keyof typeof ENDS

type SearchDetails = (placeId: string) => Promise<PlaceDetails | undefined>

/**
 * Works out how far a trip went and what is paid for it. All of it counts as changed by hand, so that an answer of the
 * platform can't bring back a part of what belongs together.
 */
export class Trip {
  private unanswered = 0
  /** Somebody has written the distance while the map was still asked: theirs stands. */
  private isCorrected = false

  constructor(private readonly copy: WorkingCopy) {
    makeObservable<this, 'unanswered' | 'isCorrected'>(this, {
      unanswered: observable,
      isCorrected: observable,
      isMeasuring: computed,
      onMileageChange: action,
      onRoundTripChange: action,
      onUnitsChange: action,
      onRateChange: action,
    })
  }

  /** What is about to change the distance is on its way: a save would come too early. */
  get isMeasuring(): boolean {
    return this.unanswered > 0 && !this.isCorrected
  }

  /** Where a place lies, if the map knows it. */
  positionOf(end: End) {
    const latitude = this.copy.expensable.get(ENDS[end].latitude)
    const longitude = this.copy.expensable.get(ENDS[end].longitude)
    return typeof latitude === 'number' && typeof longitude === 'number' ? { latitude, longitude } : undefined
  }

  /** Nobody has written another one: at most, the road back was added to it or taken off. */
  private get isFromMap(): boolean {
    const { mileage, calculated_mileage: calculated } = this.copy.expensable.toJS()
    return (
      mileage === calculated ||
      (!!calculated && [calculated * 2, Math.round(calculated / 2)].includes(mileage ?? 0))
    )
  }

  /**
   * Changes a place, and forgets the map's distance to the former one: that would be paid if no answer came about the new
   * one. A place that the map doesn't know has a name only.
   */
  async onPlaceChange(end: End, place: Prediction, searchDetails: SearchDetails): Promise<void> {
    const { name, latitude, longitude } = ENDS[end]
    const { copy } = this
    if (copy.expensable.get('calculated_mileage') && this.isFromMap) this.writeMileage(null)
    copy.edit({ [name]: place.description, [latitude]: null, [longitude]: null, calculated_mileage: null })
    if (isAsTyped(place)) return
    runInAction(() => (this.isCorrected = false))
    await this.askMap(async () => {
      const location = (await searchDetails(place.place_id))?.geometry?.location
      const isStillThere = copy.expensable.get(name) === place.description
      if (!location || !isStillThere) return
      copy.edit({ [latitude]: location.lat, [longitude]: location.lng })
      await this.recalculateDistance()
    })
  }

  onMileageChange = (mileage: number | null): void => {
    this.isCorrected = true
    this.writeMileage(mileage)
  }

  onRoundTripChange = (isRoundTrip: boolean): void => {
    const mileage = this.copy.expensable.get('mileage')
    this.copy.edit({ round_trip: isRoundTrip })
    if (mileage) this.writeMileage(isRoundTrip ? mileage * 2 : Math.round(mileage / 2))
    if (this.unanswered > 0) void this.recalculateDistance()
  }

  /** A distance from the map is the same road in another unit; one that was written by hand stays as it is. */
  onUnitsChange = (units: string): void => {
    const { isFromMap } = this
    const { mileage, calculated_mileage: calculated, units: before } = this.copy.expensable.toJS()
    this.copy.edit({ units })
    if (isFromMap) this.isCorrected = false
    if (isFromMap && mileage && calculated) {
      const ratio = metresOf(before) / metresOf(units)
      this.copy.edit({ calculated_mileage: Math.round(calculated * ratio) })
      this.writeMileage(Math.round(mileage * ratio))
    }
    if (isFromMap || this.unanswered > 0) void this.recalculateDistance()
  }

  onRateChange = (rate: string | number): void => this.copy.edit({ rate })

  /** What the map is asked; nothing until it knows both places. */
  private get route(): Route | undefined {
    const { from, to, round_trip: roundTrip, units } = this.copy.expensable.toJS()
    const [origin, destination] = [this.positionOf('origin'), this.positionOf('destination')]
    if (!from || !to || !origin || !destination) return undefined
    return {
      latOrigin: origin.latitude,
      lonOrigin: origin.longitude,
      latDestination: destination.latitude,
      lonDestination: destination.longitude,
      roundTrip: roundTrip === true,
      units,
    }
  }

  /** An answer about a route that somebody has changed meanwhile is dropped. */
  private recalculateDistance(): Promise<void> {
    return this.askMap(async () => {
      const { route } = this
      const length = route && (await distance(route))
      if (!length || !comparer.structural(route, this.route)) return
      const mileage = toCents(length)
      this.copy.edit({ calculated_mileage: mileage })
      if (!this.isCorrected) this.writeMileage(mileage)
    })
  }

  /** Without an answer everything stays as it is: the distance can be written by hand. */
  private async askMap(ask: () => Promise<void>) {
    runInAction(() => (this.unanswered += 1))
    try {
      await ask()
    } catch {
      // The form says nothing of it.
    } finally {
      runInAction(() => (this.unanswered -= 1))
    }
  }

  private writeMileage(mileage: number | null) {
    // With its unit: if somebody else saved another one meanwhile, the number would mean another distance.
    this.copy.edit({ mileage, units: this.copy.expensable.get('units') })
  }
}
