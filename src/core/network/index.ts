export { networkErrorStore } from './networkErrorStore'
export { pause, untilAnswered } from './untilAnswered'
