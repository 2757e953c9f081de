export { AppLayout as default } from '@/shell/sheets/AppLayout'
