/** How a sign-in with a password went on. Failures go to analytics under these names. */
export enum AuthenticationStatus {
  Ok = 'ok',
  MFARequired = 'mfa_required',
  InvalidCredentials = 'invalid_credentials',
  InvalidUser = 'invalid_user',
  Passwordless = 'passwordless',
  PasswordExpired = 'password_expired',
  MFAEnforced = 'mfa_enforced',
  GenericError = 'generic_error',
}

export enum VerifyMFACodeStatus {
  Ok = 'ok',
  MFAFailed = 'mfa_failed',
  SessionExpired = 'session_expired',
  /** The code may be right: nobody has looked at it. */
  NoConnection = 'no_connection',
}

export type AuthResult =
  | {
      status: AuthenticationStatus.MFARequired
      /** To be sent back with the code. */
      session: string
      errorMessage?: undefined
    }
  | {
      status: Exclude<AuthenticationStatus, AuthenticationStatus.MFARequired>
      session?: undefined
      /** What the platform says about the failure, for the person. */
      errorMessage?: string
    }
