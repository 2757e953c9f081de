export { passwordRotation, performLogin, verifyCode } from './passwordSignIn'
export { performLogout, type LogoutOptions } from './performLogout'
export { getSocialLogContext, promptSingleSignOnInterface } from './singleSignOn'
export { AuthenticationStatus, VerifyMFACodeStatus, type AuthResult } from './statuses'
