export { networkErrorStore } from './networkErrorStore'
export { noticeStore, onNoticeEnd } from './noticeStore'
export { pause, untilAnswered } from './untilAnswered'
