export { CompanyPost } from './components/card/CompanyPost'
export { POST_TYPES } from './records/postTypes'
