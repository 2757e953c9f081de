/*
 * Shows a string as a title that screen readers treat as a header.
 */
import { TextComponent } from '@/orlim/atoms/TextComponent'

export const Heading = ({ children }: { children: string }) => (
  <TextComponent accessibilityRole="header" fontSize="18" fontWeight="semibold">
    {children}
  </TextComponent>
)
