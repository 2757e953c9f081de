import { lateComponent } from '@/core/hooks'

export const FinalContractScreen = lateComponent(() => import('./screen/FinalContractScreen'))
