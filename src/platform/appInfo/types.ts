/** Which build runs. */
export interface AppInfo {
  /** The installed app's version, such as "2.3.0". */
  version: string | null
  buildVersion: string | null
}
