export type MonitoringLevel = 'error' | 'warn' | 'info' | 'debug'

export interface MonitoringConfiguration {
  clientToken: string
  applicationId: string
  environment: string
}

/** Before sign-in only the typed e-mail is known; afterwards the person is known by the access id. */
export type MonitoringUser =
  { email: string } | ({ id: string } & Record<string, string | number | undefined>)

/** Remote logs and real-user monitoring. */
export interface Monitoring {
  start(configuration: MonitoringConfiguration): Promise<void>
  /** Fails when the message could not be handed over. */
  log(level: MonitoringLevel, message: string, context?: Record<string, unknown>): Promise<unknown>
  setUser(user: MonitoringUser): void
  /** `key` tells two openings of the same screen apart. */
  showScreen(key: string, name: string): void
}
