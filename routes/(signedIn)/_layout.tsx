export { PagesLayout as default } from '@/shell/root/PagesLayout'
