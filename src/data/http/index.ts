export { askedAhead } from './askedAhead'
export { hasSucceeded, isEndedSession, markEndedSession, requireSuccess, type Answer } from './answers'
export { holdsFile, isFile } from './body'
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
  renewCookieHeader,
  saveCookiesFromCookieManager,
  shareSessionWithPages,
  storeSessionCookies,
} from './sessionCookies'
export type { HttpHeaders, HttpMethod, HttpRequest, HttpResponse, RequestLimits } from './types'
export { getComplaint, getComplaintAbout, getMessage, joinErrors } from './failures'
export { setPatience } from './limits'
export {
  isLoss,
  isPassing,
  isPlatformAway,
  isTimeOut,
  isUnanswered,
  keepStatus,
  mayHaveArrived,
  Refusal,
  unlessRefused,
} from './verdict'

// What keeps a change from being lost, or made twice. docs/choosing.md tells which to take, under "On a bad line".
export { asOneChange, haveChangesArrived, isChangeCut, startChange } from './changes/changesUnderWay'
export { createOnce, explainFailure, LateArrival } from './changes/createOnce'
export { askCurrent, MOST_REPEATS, noteChange, startQuestion } from './changes/overtaken'
export { saveOverLatest } from './changes/saveOverLatest'
export { sendOnce } from './changes/sendOnce'
export { deleteOnce, sendRepeatable } from './changes/sendRepeatable'
