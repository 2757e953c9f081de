export { Page as default } from '@/core/shell/start/Page'
