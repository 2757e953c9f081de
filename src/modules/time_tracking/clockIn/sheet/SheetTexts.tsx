import { TextComponent } from '@/orlim/atoms/TextComponent'

interface SheetTextsProps {
  title: string
  description: string
}

/** What a step of the position sheet says of itself. */
export const SheetTexts = ({ title, description }: SheetTextsProps) => (
  <>
    <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" textAlign="center">
      {title}
    </TextComponent>
    <TextComponent fontSize="14" color="grey800" textAlign="center">
      {description}
    </TextComponent>
  </>
)
