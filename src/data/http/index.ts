export { askedAhead } from './askedAhead'
export {
  hasSucceeded,
  isEndedSession,
  markEndedSession,
  requireSuccess,
  type Answer,
  type EndedSession,
} from './answers'
export { isFile } from './body'
export { sessionFetch } from './exchange'
export { isSince } from './isSince'
export { HttpClient, httpClient, type InterceptorHandle } from './HttpClient'
export { HttpError, isNetworkError } from './HttpError'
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
export { setPatience } from './limits'
export { askCurrent, MOST_REPEATS, noteChange, startQuestion } from './overtaken'
export { deleteOnce, sendOnce, sendRepeatable } from './sendOnce'
export {
  isGone,
  isPlatformAway,
  isTimeOut,
  keepStatus,
  mayHaveArrived,
  Refusal,
  unlessRefused,
} from './verdict'
