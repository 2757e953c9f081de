/*
 * Draws a title in small bold capitals, with the header role for screen readers.
 */
import { TextComponent } from '@/orlim/atoms/TextComponent'

export const SectionTitle = ({ children }: { children: string }) => (
  <TextComponent accessibilityRole="header" fontSize="12" fontWeight="bold" color="grey800" uppercase>
    {children}
  </TextComponent>
)
