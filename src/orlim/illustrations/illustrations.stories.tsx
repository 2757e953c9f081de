/*
 * Puts the illustrations into the catalogue, as two collections under one title. Most stories pass
 * a record of components to `show`, which lays them out as captioned tiles that wrap. The
 * announcement pictures and the gradients go round it, because they are drawn in a larger space of
 * their own.
 */
import type { ComponentType } from 'react'
import { View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { ScrollViewContainer } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { colors, cornerRadius, spacing } from '@/orlim/foundations/tokens'

import { AppleLogo } from './AppleLogo'
import { Completed } from './Completed'
import { EllipseGradient } from './EllipseGradient'
import { Facial } from './Facial'
import { FacialActive } from './FacialActive'
import { FacialNeutral } from './FacialNeutral'
import { File } from './File'
import { Fingerprint } from './Fingerprint'
import { FingerprintActive } from './FingerprintActive'
import { FolderOpenIcon } from './FolderOpenIcon'
import { GoogleLogo } from './GoogleLogo'
import { MicrosoftLogo } from './MicrosoftLogo'
import { NewsIcon } from './NewsIcon'
import { Notifications } from './Notifications'
import { PerformanceReview } from './PerformanceReview'
import { PlaceIcon } from './PlaceIcon'
import { ProductNews } from './ProductNews'
import { QuorvelleLogo } from './QuorvelleLogo'
import { ShiftSwap } from './ShiftSwap'
import { Star } from './Star'
import { TeamCalendar } from './TeamCalendar'
import { TimeOffIcon } from './TimeOffIcon'
import { TimePlanningIcon } from './TimePlanningIcon'
import { VisaLogo } from './VisaLogo'
import { WalletIcon } from './WalletIcon'

/**
 * `show` renders each drawing without props, and `Star` cannot do without a colour, so these two
 * wrappers fix its props. Their names are also the captions.
 */
const FilledStar = () => <Star filled color="champagne1000" />
const EmptyStar = () => <Star color="champagne1000" />

/**
 * Callers use shorthand properties, so the name of each component becomes both its key and its
 * caption. `isDark` changes the tile and the caption together, to keep the words readable; the
 * drawing itself is told nothing of it.
 */
const show = (drawings: Record<string, ComponentType>, isDark = false) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm }}>
    {Object.entries(drawings).map(([name, Drawing]) => (
      <View
        key={name}
        style={{
          alignItems: 'center',
          gap: spacing.sm,
          padding: spacing.md,
          borderRadius: cornerRadius.lg,
          backgroundColor: isDark ? colors.inverseBackground : colors.surface,
        }}
      >
        <Drawing />
        <TextComponent fontSize="12" color={isDark ? 'white' : 'grey800'}>
          {name}
        </TextComponent>
      </View>
    ))}
  </View>
)

/**
 * The logo that is white by default gets a call of its own with a dark tile, as it would not show
 * on a light one. Announcement pictures stand in boxes of 360 by 360, without captions.
 */
export const illustrations = new StoryCollection('Illustrations', ScrollViewContainer)
  .add('Logos', () => (
    <View style={{ gap: spacing.sm }}>
      {show({ QuorvelleLogo, GoogleLogo, MicrosoftLogo, AppleLogo })}
      {show({ VisaLogo }, true)}
    </View>
  ))
  .add('Empty states', () =>
    show({
      NewsIcon,
      PlaceIcon,
      FolderOpenIcon,
      TimeOffIcon,
      TimePlanningIcon,
      WalletIcon,
      File,
      FilledStar,
      EmptyStar,
    }),
  )
  .add('Biometric sign-in', () =>
    show({ Fingerprint, FingerprintActive, Facial, FacialActive, FacialNeutral }),
  )
  .add('Completed', () => show({ Completed }))
  .add('Announcements', () => (
    <View style={{ gap: spacing.xl }}>
      {Object.entries({ Notifications, ShiftSwap, PerformanceReview, TeamCalendar, ProductNews }).map(
        ([name, Drawing]) => (
          <View key={name} style={{ width: 360, height: 360 }}>
            <Drawing />
          </View>
        ),
      )}
    </View>
  ))

/**
 * This collection has its own wrapper in place of the scrolling one: a box that takes the room
 * there is and cuts off what reaches past its edges.
 */
export const gradients = new StoryCollection('Illustrations', drawStory => (
  <View style={{ flex: 1, overflow: 'hidden', backgroundColor: colors.surface }}>{drawStory()}</View>
))
  .add('Blue gradient', () => <EllipseGradient />)
  .add('Pink gradient', () => <EllipseGradient color="pink" />)
