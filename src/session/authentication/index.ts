export { passwordRotation, performLogin, verifyCode } from './passwordSignIn'
export { forgetSession, performLogout, type LogoutOptions } from './performLogout'
export { getSocialLogContext, promptSingleSignOnInterface } from './singleSignOn'
export { AuthenticationStatus, VerifyMFACodeStatus, type AuthResult } from './statuses'
