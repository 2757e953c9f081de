/*
 * Stacks a person's name, job title and company, centred one under the other. The two lower lines
 * are left out when they are null, undefined or empty, while the line of the name is rendered
 * whatever it holds.
 */
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { screenDimens, spacing } from '@/orlim/foundations/tokens'

interface NameSectionProps {
  fullName?: string | null
  jobTitle?: string
  companyName?: string | null
}

/**
 * The `!!` matters: with a bare `&&` an empty string would itself become a child of the View, and
 * React Native takes text only inside a text component.
 */
export const NameSection = ({ fullName, jobTitle, companyName }: NameSectionProps) => (
  <View style={styles.names}>
    <TextComponent accessibilityRole="header" fontSize="24" fontWeight="semibold" textAlign="center">
      {fullName}
    </TextComponent>
    {!!jobTitle && (
      <TextComponent fontSize="16" textAlign="center">
        {jobTitle}
      </TextComponent>
    )}
    {!!companyName && (
      <TextComponent color="grey800" textAlign="center">
        {companyName}
      </TextComponent>
    )}
  </View>
)

const styles = StyleSheet.create({
  names: {
    gap: spacing['3xs'],
    paddingVertical: spacing.lg,
    paddingHorizontal: screenDimens.horizontalSpacing,
  },
})
