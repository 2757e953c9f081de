/*
 * Lays out the settings home: photo, name, groups of links, sign-out, version and the demo
 * scanner. The hooks of this folder supply the data and the actions, and this component only joins
 * them. The employee's id goes into useData, which gives back the groups to draw and the switch
 * that opens the company selector. The selector is mounted only while that switch is on and turns
 * it off when dismissed.
 */
import { observer } from 'mobx-react-lite'
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { useCurrentAccess, useCurrentCompany, useCurrentEmployee } from '@/data/context'
import { companyStore } from '@/data/stores/people'
import { Button } from '@/orlim/atoms/Button'
import { Separator } from '@/orlim/atoms/Separator'
import { screenDimens, spacing } from '@/orlim/foundations/tokens'

import { AppVersion } from './AppVersion'
import { DemoCodeScanner } from './DemoCodeScanner'
import { Element } from './Element'
import { Image } from './Image'
import { NameSection } from './NameSection'
import { SwitchCompanySelector } from './SwitchCompanySelector'
import { useData } from './useData'
import { useProfilePhoto } from './useProfilePhoto'
import { useSignOut } from './useSignOut'

export const Content = observer(function Content() {
  const { t } = useTranslation()
  const access = useCurrentAccess({ cacheOnly: true })
  const employee = useCurrentEmployee({ cacheOnly: true })
  const companyName = useCurrentCompany()?.name
  // The id is undefined as long as no employee is at hand, so useData has to cope with both.
  const { listItems, showChangeCompanySelector, setShowChangeCompanySelector } = useData(employee?.id)
  const { editPhoto } = useProfilePhoto()
  // One flag and one action: askToLeave starts the sign-out, and isLeaving puts the button into
  // its loading state.
  const { isLeaving, askToLeave } = useSignOut()

  // Icons serve as keys here. Items in one group need different icons, and so do the first items
  // of any two groups, or React would mix them up; a new entry must not reuse an icon in those
  // places. The company's name is passed on only if the person has more than one company, since
  // with one there is nothing to tell apart.
  return (
    <View>
      <View>
        <Image uri={access?.avatarFull} label={access?.fullName} />
        <View style={styles.camera}>
          <Button
            size="400"
            icon="camera-plus"
            accessibilityLabel={t('common.picture')}
            onPress={editPhoto}
          />
        </View>
      </View>
      <NameSection
        fullName={access?.fullName}
        jobTitle={employee?.jobTitle}
        companyName={companyStore().length > 1 ? companyName : undefined}
      />
      {listItems.map(group => (
        <Fragment key={group[0]?.icon}>
          <Separator style={styles.divider} />
          {group.map(item => (
            <Element key={item.icon} item={item} withArrow={item.withArrow} />
          ))}
        </Fragment>
      ))}
      <View style={styles.end}>
        <Button
          fullWidth
          variant="negative"
          title={t('screens.home.action_sheet.logout')}
          loading={isLeaving}
          onPress={askToLeave}
        />
        <AppVersion />
      </View>
      <DemoCodeScanner />
      {showChangeCompanySelector && (
        <SwitchCompanySelector onDismiss={() => setShowChangeCompanySelector(false)} />
      )}
    </View>
  )
})

/**
 * The camera button is placed against the inner view that holds only the image, so it stays in the
 * photo's upper right corner whatever follows below.
 */
const styles = StyleSheet.create({
  camera: { position: 'absolute', top: spacing.md, right: screenDimens.horizontalSpacing },
  divider: { marginVertical: spacing.xs, marginHorizontal: screenDimens.horizontalSpacing },
  end: { gap: spacing.md, paddingTop: spacing.xl, paddingHorizontal: screenDimens.horizontalSpacing },
})
