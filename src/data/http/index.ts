export { askedAhead } from './askedAhead'
export { hasSucceeded, isEndedSession, markEndedSession, requireSuccess, type Answer } from './answers'
export { holdsFile, isFile } from './body'
export { asOneChange, haveChangesArrived, startChange } from './changesUnderWay'
export { createOnce, explainFailure, LateArrival } from './createOnce'
export { sessionFetch } from './exchange'
export { isSince } from './isSince'
export { HttpClient, httpClient } from './HttpClient'
export { HttpError, isNetworkError } from './HttpError'
export { setupHttpRequestInterceptor, setUpHttpInterceptor } from './interceptors'
export {
  beginSession,
  currentSession,
  endSession,
  hasEndedSince,
  isSignedOut,
  requireSession,
  resumeSession,
} from './session'
export {
  clearCookies,
  getAllCookies,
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
export { saveInTurn } from './saveInTurn'
export { deleteOnce, sendOnce, sendRepeatable, untilHeard } from './sendOnce'
export {
  isPlatformAway,
  isTimeOut,
  isUnanswered,
  keepStatus,
  mayHaveArrived,
  Refusal,
  unlessRefused,
} from './verdict'
