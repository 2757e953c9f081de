export { Page as default } from '@/shell/start/Page'
