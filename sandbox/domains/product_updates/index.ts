/*
 * Answers queries for product articles and for the modules they are about, and takes requests for
 * a module. Articles and modules are constants that get translated for each request, while the
 * upsell requests live in a state table reached through the call. An article query filters, sorts,
 * shapes each article for output, and leaves the paging to `connection`.
 */
import { refusal } from '../../core/answer'
import { connection, type Paging } from '../../core/connection'
import { localNow } from '../../core/dates'
import type { Domain } from '../../core/domain'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { mayInCompany } from '../rights/companyWide'
import { type Article, ARTICLES } from './articles'
import { MODULES } from './modules'
import { draw } from './pictures'
import { said } from './texts'

interface UpsellRequest {
  id: number
  employee_id: number
  module_requested: string
  request_reason: string | null
  request_source: string | null
}

export const upsellRequests = defineState(() => new Table<UpsellRequest>(9201))

/** From which the articles' dates are counted. */
const firstDay = defineState(platform => localNow(platform).startOf('day'))

interface Search extends Paging {
  locale?: string
  slug?: string | null
  moduleIdentifier?: string | null
  ids?: string[] | null
}

/**
 * Copies each module before replacing its table of names with one string, so `MODULES` keeps all
 * its languages for the next request.
 */
const modulesIn = (locale?: string) => MODULES.map(module => ({ ...module, name: said(module.name, locale) }))

/**
 * Turns an article into the shape that goes out. Dates are relative: with `released` at 2, the
 * article appears two days after `day`. The module is found by its key, and one that is unknown
 * gives null instead of an error.
 */
const present = (article: Article, day: ReturnType<typeof localNow>, locale?: string) => ({
  id: article.id,
  slug: article.slug,
  title: said(article.title, locale),
  short_description: said(article.summary, locale),
  long_description: article.body && said(article.body, locale),
  marketplace_slug: article.module,
  chargebee_module_name: article.chargebee_module_name,
  author_name: article.author?.name ?? null,
  author_position: article.author?.position ?? null,
  release_date: day.plus({ days: article.released }).toISO(),
  product_module: modulesIn(locale).find(({ url_identifier }) => url_identifier === article.module) ?? null,
  thumbnail: article.picture && { src: draw(...article.picture), width: 1200, height: 675 },
})

export const domain: Domain = {
  resolvers: {
    productUpdates: {
      updatesConnection: (_source, { locale, slug, moduleIdentifier, ids, ...paging }: Search, call) => {
        // `filter` makes a new array, so sorting it leaves the order of `ARTICLES` alone. An empty
        // `slug` or `moduleIdentifier` doesn't narrow the search, but an empty `ids` list matches
        // nothing.
        const wanted = ARTICLES.filter(
          article =>
            (!slug || article.slug === slug) &&
            (!moduleIdentifier || article.module === moduleIdentifier) &&
            (!ids || ids.includes(article.id)),
        ).sort((a, b) => b.released - a.released)
        return connection(
          wanted.map(article => present(article, firstDay(call), locale)),
          paging,
        )
      },
      updateModulesConnection: (_source, { locale, ...paging }: Search) =>
        connection(modulesIn(locale), paging),
    },

    upsellMutations: {
      createUpsellUpsellRequest: (_source, request: Partial<Record<string, string>>, call) => {
        // The list for everybody in this namespace lacks this action, so only administrators get
        // past here.
        if (!mayInCompany(call, 'productUpdates', 'upsellButtonSeeUpsellButton'))
          return refusal('Not allowed')
        if (!request.moduleRequested) return refusal('A module is missing')
        const upsellRequest = upsellRequests(call).add({
          employee_id: call.me.employee.id,
          module_requested: request.moduleRequested,
          request_reason: request.requestReason ?? null,
          request_source: request.requestSource ?? null,
        })
        return { upsellRequest, errors: null }
      },
    },
  },
}
