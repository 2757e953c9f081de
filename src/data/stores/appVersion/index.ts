// One by one: the whole package is ten times as large, and this is part of every start.
import gte from 'semver/functions/gte'
import valid from 'semver/functions/valid'

import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'
import { appInfo } from '@/platform/appInfo'

interface AppVersionControlAttributes {
  id: number
  operating_system: string
  min_version: string | null
  min_suggested_version: string | null
}

/** A version that can't be read can't keep anybody out. */
const isAtLeast = (version: string | null | undefined, wanted: string | null | undefined) =>
  !valid(version) || !valid(wanted) || gte(version ?? '', wanted ?? '')

/** Which versions of the app the platform still takes, and which it would rather see. */
export class AppVersionControlModel extends Model<AppVersionControlAttributes> {
  readonly currentAppVersion = appInfo.version

  get minimumVersion() {
    return this.get('min_version')
  }

  get minimumSuggestedVersion() {
    return this.get('min_suggested_version')
  }

  get satisfiesMinimum() {
    return isAtLeast(this.currentAppVersion, this.minimumVersion)
  }

  get satisfiesSuggested() {
    return isAtLeast(this.currentAppVersion, this.minimumSuggestedVersion)
  }
}

export class AppVersionControlCollection extends Collection<AppVersionControlModel> {
  override url() {
    return '/mobile/app_version_control'
  }

  override model() {
    return AppVersionControlModel
  }

  get satisfiesMinimum() {
    return this.forAndroid?.satisfiesMinimum ?? true
  }

  get satisfiesSuggested() {
    return this.forAndroid?.satisfiesSuggested ?? true
  }

  private get forAndroid() {
    return this.find({ operating_system: 'android' })
  }
}

export const appVersionControlStore = createSingleton(AppVersionControlCollection)
