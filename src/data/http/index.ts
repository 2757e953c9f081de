export { askedAhead } from './askedAhead'
export { hasSucceeded, isEndedSession, markEndedSession, type Answer, type EndedSession } from './answers'
export { isFile } from './body'
export { sessionFetch } from './exchange'
export { HttpClient, httpClient, type InterceptorHandle } from './HttpClient'
export { HttpError, isNetworkError, isPlatformAway } from './HttpError'
export { setupHttpRequestInterceptor, setUpHttpInterceptor, type LogoutDetails } from './interceptors'
export { beginSession, currentSession, endSession, hasEndedSince, resumeSession } from './session'
export {
  clearCookies,
  getAllCookies,
  getFromCookiesString,
  getSessionCookieHeader,
  hasQuorvelleCookies,
  saveCookiesFromCookieManager,
  shareSessionWithPages,
  storeSessionCookies,
} from './sessionCookies'
export type { HttpHeaders, HttpMethod, HttpRequest, HttpResponse } from './types'
export { getComplaint, getComplaintAbout, getMessage, joinErrors } from './failures'
