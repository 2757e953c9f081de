/*
 * Draws one free space as a card that leads to the booking screen. The whole space travels along
 * as a navigation parameter, together with the day, so that screen gets both from here.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { Card } from '@/orlim/atoms/Card'
import { Tag } from '@/orlim/atoms/Tag'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { ListRow } from '@/orlim/molecules/ListRow'

import type { FreeSpace } from './useGetWorkSpaceWithBookings'

interface WorkSpaceRowProps {
  workSpace: FreeSpace
  /**
   * The day as the backend writes it, not a text for display.
   */
  date: string
}

/** A space with room on the day that was searched for, which it is then booked on. */
export function WorkSpaceRow({ workSpace, date }: WorkSpaceRowProps) {
  // Translates the number of people.
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { workSpaceName, workSpaceTypeName, locationName, workAreaName, originalCapacity } = workSpace
  // Missing names are filtered out before joining, so a space in "Madrid" without an area shows no
  // stray comma. The capacity is tested against null and not for truthiness, so 0 is still shown.
  return (
    <Card>
      <ListRow
        title={workSpaceName ?? ''}
        titleProps={{ numberOfLines: 2 }}
        subtitle={[locationName, workAreaName].filter(Boolean).join(', ')}
        below={
          <View style={styles.facts}>
            <Tag content={workSpaceTypeName ?? ''} color="grey1000" tagColor="grey200" />
            {originalCapacity !== null && (
              <TextComponent color="grey800">
                {t('screens.spaces.spacesList.people', { count: originalCapacity })}
              </TextComponent>
            )}
          </View>
        }
        hasArrow
        onPress={() => navigation.navigate(ROUTES.bookSpace, { workSpace, date })}
      />
    </Card>
  )
}

/**
 * Wrapping moves the number of people below the tag when both do not fit on one line.
 */
const styles = StyleSheet.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: dimensions.s8 },
})
