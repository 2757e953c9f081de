export { ProductUpdateDetail as default } from '@/modules/product_updates'
