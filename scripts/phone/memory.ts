type Value = string | number | boolean

/** What stays on the phone when the app is closed. */
export interface Memory {
  /** By origin, then by name: requests, web views and the app itself share them. */
  cookies: Map<string, Map<string, string>>
  /** By store, then by key. */
  stores: Map<string, Map<string, Value>>
  asyncStorage: Map<string, string>
  secrets: Map<string, string>
  files: Map<string, Uint8Array>
}

export const createMemory = (): Memory => ({
  cookies: new Map(),
  stores: new Map(),
  asyncStorage: new Map(),
  secrets: new Map(),
  files: new Map(),
})
