import { TextComponent } from '@/orlim/atoms/TextComponent'

export const BlockHeading = ({ children }: { children: string }) => (
  <TextComponent fontSize="12" fontWeight="bold" color="grey800" uppercase accessibilityRole="header">
    {children}
  </TextComponent>
)
