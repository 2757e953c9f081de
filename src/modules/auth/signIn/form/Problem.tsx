import { TextComponent } from '@/orlim/atoms/TextComponent'

/** Stays where the toast that announced it goes. */
export const Problem = ({ message }: { message: string | undefined }) =>
  message ? <TextComponent color="radical1200">{message}</TextComponent> : null
