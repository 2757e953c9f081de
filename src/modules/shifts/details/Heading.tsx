import { TextComponent } from '@/orlim/atoms/TextComponent'

/** Says what the value below it is. */
export const Heading = ({ children }: { children: string }) => (
  <TextComponent fontWeight="semibold" color="grey800">
    {children}
  </TextComponent>
)
