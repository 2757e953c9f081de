/** Runs before the page's own content. Addresses carry the signer's key behind "?": it stays here. */
export const errorHook = `
window.addEventListener('error', function (event) {
  var source = String(event.filename || '').split(/[?#]/)[0]
  window.ReactNativeWebView.postMessage(JSON.stringify({
    type: 'error',
    data: 'Message: ' + event.message + ' - Source: ' + source + ' Line: ' + event.lineno + ':' + event.colno
  }))
})`

/** Runs once the page has loaded. The page tells its window how far it has come; a frame inside it may do so as well. */
export const messageRelay = `
window.addEventListener('message', function (message) {
  var news = message.data || {}
  window.ReactNativeWebView.postMessage(JSON.stringify({
    type: news.event,
    data: { documentId: news.documentId, signatureId: news.signatureId }
  }))
})`

export interface PageMessage {
  type?: unknown
  data?: unknown
}

function parse(text: string): PageMessage | undefined {
  try {
    const value: unknown = JSON.parse(text)
    return typeof value === 'object' && value !== null && !Array.isArray(value) ? value : undefined
  } catch {
    return undefined
  }
}

/** Reads what a page posts. Some pages say everything twice: a message of the same type as the last one is dropped. */
export function createMessageReader() {
  let lastType: unknown
  return (text: string): PageMessage | undefined => {
    const message = parse(text)
    if (!message || (message.type && message.type === lastType)) return undefined
    lastType = message.type
    return message
  }
}
