export { NotFound as default } from '@/core/shell/root/NotFound'
