export { ProductUpdates as default } from '@/modules/product_updates'
