/*
 * Loads the contract screen late, passing its import through withTexts.
 */
import { lateComponent } from '@/core/hooks'
import { withTexts } from '@/orlim/atoms/DescriptionHTML'

export const FinalContractScreen = lateComponent(() => withTexts(import('./screen/FinalContractScreen')))
