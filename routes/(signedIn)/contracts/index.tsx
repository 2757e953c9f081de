export { FinalContractScreen as default } from '@/modules/contracts'
