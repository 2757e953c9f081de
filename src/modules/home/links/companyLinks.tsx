/*
 * Draws the company's own links as cards, with the page of open positions added last where it
 * applies. `getRows` builds the list from the query answer for both the card list and the
 * emptiness check in `afterFetch`, so the widget can't count as empty while it has rows to draw. A
 * press travels from the card through `performAction` to `openLinkAction`, which opens the address
 * and hands back the details to track.
 */
import { StyleSheet, View } from 'react-native'

import { t } from '@/core/i18n'
import { getCurrentCompanyPublicUrl } from '@/data/context'
import {
  CompanyLinksDocument,
  type CompanyLinksQuery,
} from '@/data/graphql/generated/operations/CompanyLinks'
import type { DataWidgetDescriptor, WidgetProps } from '@/modules/widgets'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { WidgetCard } from '@/orlim/cards/WidgetCard'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius, dimens, spacing } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'

import { openLinkAction } from './openLinkAction'

/** The page with the open positions, for colleagues to pass on, as long as there are any. */
function getOpenPositionsUrl({ ats }: CompanyLinksQuery): string | undefined {
  // Only the first company of the answer decides. A missing `ats`, an empty list or a null flag
  // all count as no referrals.
  const hasReferrals = ats?.companiesConnection.nodes[0]?.referralsEnabled === true
  const hasPositions = (ats?.openPositionsConnection.totalCount ?? 0) > 0
  // Turns `false`, null and an empty address alike into `undefined`, so `getRows` has one thing to
  // check. With two positions but referrals off, the result is `undefined`.
  return (hasReferrals && hasPositions && getCurrentCompanyPublicUrl()) || undefined
}

function getRows(answer: CompanyLinksQuery) {
  const links = answer.dashboard?.companyLinks ?? []
  const url = getOpenPositionsUrl(answer)
  // Builds a new array and leaves the query answer untouched. The id -1 becomes the React key of
  // the added row, so it must differ from the ids of the other links.
  return url ? [...links, { id: -1, name: `${t('common.open_positions')} 💎`, url }] : links
}

interface LinkCardProps {
  name: string
  url: string
  onPress: (url: string) => void
}

const LinkCard = ({ name, url, onPress }: LinkCardProps) => (
  <WidgetCard onPress={() => onPress(url)}>
    <View style={styles.row}>
      <TextComponent
        fontSize="16"
        fontWeight="medium"
        color="viridian1200"
        numberOfLines={1}
        style={styles.name}
      >
        {name}
      </TextComponent>
      <View style={styles.tile}>
        <Icon name="external-link-small" size="xxs" color={baseColors.viridian1000} />
      </View>
    </View>
  </WidgetCard>
)

const CompanyLinksComponent = ({ data, performAction }: WidgetProps<CompanyLinksQuery>) => (
  <View style={styles.list}>
    {data &&
      getRows(data).map(({ id, name, url }) => (
        <LinkCard
          key={id}
          name={name ?? ''}
          url={url ?? ''}
          // An address that nobody can read is told to analytics, and to nobody else.
          onPress={linkUrl => void performAction('openLink', { linkUrl }).catch(() => {})}
        />
      ))}
  </View>
)

export const companyLinks: DataWidgetDescriptor = {
  name: 'CompanyLinks',
  title: () => t('widgets.company_links.title'),
  categories: ['home'],
  weight: 'lowest',
  optimisticHeight: 260,
  query: CompanyLinksDocument,
  // No links and `totalCount` 0 give no rows, hence `isEmpty: true`; a single row of either kind
  // gives `false`.
  afterFetch: (answer: CompanyLinksQuery) => ({ isEmpty: getRows(answer).length === 0 }),
  component: CompanyLinksComponent,
  actions: { openLink: { name: 'Open Link', track: true, execution: openLinkAction } },
}

const styles = StyleSheet.create({
  list: { gap: spacing.xs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    height: dimens.lg,
    paddingLeft: spacing.md,
    paddingRight: spacing.sm,
  },
  name: { flex: 1 },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimens.xs,
    height: dimens.xs,
    borderRadius: cornerRadius.md,
    backgroundColor: baseColors.grey200,
  },
})
