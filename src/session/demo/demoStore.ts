import { makeAutoObservable } from 'mobx'

import { demoLog, logEvents } from '@/core/analytics'
import { demoState, refreshApp, type DemoParams } from '@/core/config'
import { DemoLogger } from '@/core/logging'
import { createSingleton } from '@/core/state'
import {
  getDemoFlag,
  getDemoParams,
  getFromAsyncStorage,
  setDemoFlag,
  setDemoParams,
  setItemWithAsyncStorage,
} from '@/core/storage'

import { loadingStore } from '@/orlim/stores/loadingStore'

import { performLogout } from '../authentication'

const BANNER = 'demoBannerVisibility'

/** The new start takes the wheel away with the app. */
async function startAnew() {
  try {
    await refreshApp()
  } catch (error) {
    loadingStore().setLoading(false)
    throw error
  }
}

/**
 * Switches demo mode. Its state lies lower, in the config, because the environment and the storage of every part
 * follow it. So each switch signs out, stores the new state and starts the whole app again.
 */
class DemoStore {
  constructor() {
    makeAutoObservable(this)
    void this.getBannerVisibility()
  }

  get enabled() {
    return demoState.enabled
  }

  get demoParams() {
    return demoState.demoParams
  }

  get scannerEnabled() {
    return demoState.scannerEnabled
  }

  get demoBannerVisible() {
    return demoState.demoBannerVisible
  }

  async init() {
    const isEnabled = await getDemoFlag()
    if (isEnabled) void demoLog(logEvents.demo.success)
    this.setEnabled(isEnabled)
    if (isEnabled) this.setParams((await getDemoParams()) ?? {})
  }

  async enableDemo(params?: DemoParams) {
    loadingStore().setLoading(true)
    try {
      await performLogout({ type: 'manual', disableTracking: true }) // still outside: it ends the person's own session
      await setDemoFlag(true)
      this.setEnabled(true)
    } catch (error) {
      this.setEnabled(false)
      DemoLogger.trackError(error, { hint: 'Error setting (enabling) demo flag on storage' })
    }
    if (params) {
      await setDemoParams(params)
      this.setParams(params)
    }
    await startAnew()
  }

  async disableDemo(properties?: { source: string }) {
    loadingStore().setLoading(true)
    try {
      await performLogout({ type: 'manual', disableTracking: true }) // still inside: it ends the demo's session
      await setDemoFlag(false)
      await demoLog(logEvents.demo.finish, properties)
    } catch (error) {
      DemoLogger.trackError(error, { hint: 'Error setting (disabling) demo flag on storage' })
    }
    this.setEnabled(false)
    await setDemoParams({})
    this.setParams({})
    await startAnew()
  }

  enableScanner() {
    demoState.scannerEnabled = true
  }

  disableScanner() {
    demoState.scannerEnabled = false
  }

  async getBannerVisibility() {
    this.setDemoBannerVisibility((await getFromAsyncStorage(BANNER)) !== 'false')
  }

  setDemoBannerVisibility(isVisible: boolean) {
    demoState.demoBannerVisible = isVisible
    void setItemWithAsyncStorage(BANNER, String(isVisible))
  }

  private setEnabled(isEnabled: boolean) {
    demoState.enabled = isEnabled
  }

  private setParams(params: DemoParams) {
    demoState.demoParams = params
  }
}

export const demoStore = createSingleton(DemoStore)
