import { lateComponent } from '@/core/hooks'

export const FinalContractScreen = lateComponent(() => import('./FinalContractScreen'))
