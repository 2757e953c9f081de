/*
 * Gathers what can be imported from this module: some values are passed on as they stand, while
 * three components are made by lateComponent from a function that imports their code.
 */
import { lateComponent } from '@/core/hooks'

export { CompanyPost } from './components/card/CompanyPost'
export { commentDrafts } from './records/comments/commentDrafts'
export { sayOnce } from './records/comments/sayOnce'
export { POST_TYPES } from './records/postTypes'
export { PostShowWithCommunitiesProvider } from './screens'
export const PostReactions = lateComponent(() => import('./components/reactions/PostReactions'))
export const EmojiPickerBS = lateComponent(() => import('./emojiPicker/EmojiPickerBS'))
export const CommunitiesNavigator = lateComponent(() => import('./CommunitiesNavigator'))
