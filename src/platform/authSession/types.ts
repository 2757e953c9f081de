/** "opened" is an end too: the page is shown somewhere where the app can't follow it. */
export type AuthSessionResult = { type: 'success'; url: string } | { type: string }

/** A sign-in page of somebody else, shown beside the app until it sends the person back. */
export interface SignInPage {
  /** `isEphemeral` keeps nothing of the page, so that the next person doesn't find this one signed in. */
  open(address: string, options: { isEphemeral: boolean }): Promise<AuthSessionResult>
}

export interface AuthSession {
  /** Where the page has to send the person back to. */
  readonly redirectAddress: string
  /**
   * Runs what may lead to such a page. The press that asks for it has to call this before it waits for anything: later on,
   * a browser opens no window.
   */
  withPage<Result>(run: (page: SignInPage) => Promise<Result>): Promise<Result>
}
