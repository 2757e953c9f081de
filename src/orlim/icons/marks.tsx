import { TokenIcon } from './TokenIcon'

/** Ends a row that leads on to something of its own. */
export const LeadsOnMark = () => <TokenIcon name="chevron-right" size="s24" color="grey600" />

/** Stands by the chosen one of several options. */
export const ChosenMark = () => <TokenIcon name="check" size="s24" color="viridian1000" />
