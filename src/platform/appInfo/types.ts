/** Which build runs, and on what. */
export interface AppInfo {
  /** The installed app's version, such as "2.3.0". */
  version: string | null
  buildVersion: string | null
  /** An emulator has no address at the push service. */
  isPhysicalDevice: boolean
}
