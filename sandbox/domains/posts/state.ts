/*
 * Builds the feed of the bakery from the seeds and from the employees' dates. Company and people
 * are read first, because posts point to their ids, and the pictures are stored before any post
 * takes one as its cover. Told and weekly posts then run through the same function, which adds
 * files, reactions and comments, while celebrations are worked out from birthdays and hiring
 * dates. All of them end in one function that fills in the defaults.
 */
import type { CommunitiesGroupModel } from '@/data/stores/communities'
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { DateTime } from 'luxon'
import type { AppRecord } from '../../core/appRecord'
import { localNow } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import { drawPdf } from '../files/drawPdf'
import { storeFile, storeText } from '../files/state'
import { people } from '../people/state'
import { fullName } from '../people/records'
import { drawCounter, drawPoster, drawShelf } from './pictures'
import type { Comment, Post, PostType, Reaction, Visit } from './records'
import { type Picture, type SeededPost, TOLD_POSTS, UNCOUNTED, WEEKLY_POSTS } from './seeds'

/**
 * Posts go back from 8 days to 8 + 23 * 7 = 169 days. The texts repeat in turn, so the sixth week
 * has the first text again.
 */
const WEEKLY_COUNT = 24

export const POST_GROUPS = [
  { id: 1401, identifier: 'general', title: 'Everybody' },
  { id: 1402, identifier: 'celebrations', title: 'Celebrations' },
  { id: 1403, identifier: 'bakers', title: 'Bakers' },
] satisfies AppRecord<CommunitiesGroupModel>[]

/**
 * An identifier that isn't in the list gives null just as null does, so a misspelt one ends as a
 * post without a group.
 */
const groupId = (identifier: string | null) =>
  POST_GROUPS.find(group => group.identifier === identifier)?.id ?? null

/**
 * The offset of the zone is kept, so the first ten characters are the local day, which is what the
 * filters by day compare. Luxon returns null for an invalid date, hence the empty string.
 */
const iso = (date: DateTime) => date.toISO({ suppressMilliseconds: true }) ?? ''

/**
 * Stores each picture once and returns the file ids by key. The video is read from the folder of
 * this module; if it is missing, building the state fails.
 */
function storePictures(platform: Platform): Record<Picture, number> {
  const draw = (name: string, drawing: string) => storeText(platform, name, 'image/svg+xml', drawing).id
  const video = {
    filename: 'oven.mp4',
    contentType: 'video/mp4',
    bytes: readFileSync(join(__dirname, 'oven.mp4')),
  }
  return {
    shelf: draw('shelf.svg', drawShelf()),
    poster: draw('poster.svg', drawPoster()),
    counter: draw('counter.svg', drawCounter()),
    video: storeFile(platform, video).id,
  }
}

/** What the bakery tells its people, and what they say to it. The small studio has told nothing yet. */
export const posts = defineState(platform => {
  const all = new Table<Post>(1501)
  const reactions = new Table<Reaction>(15001)
  const comments = new Table<Comment>(16001)
  // Nothing is added to it here; seeded posts carry a plain number of earlier visits instead.
  const visits = new Table<Visit>(17001)
  const { bakery } = company(platform)
  const { accesses, employees, users } = people(platform)
  const today = localNow(platform).startOf('day')
  const pictures = storePictures(platform)
  const colleagues = accesses.filter(({ company_id }) => company_id === bakery.id)

  // Goes from login to user and from user to access, and searches only the bakery's accesses,
  // since posts point to an access and not to a user. No login, or an unknown one, gives null,
  // which reads as written by the platform.
  const accessOf = (login: string | null | undefined) => {
    const user = users.find(({ email }) => email === `${login}@quorvelle.test`)
    return colleagues.find(({ user_id }) => user_id === user?.id)?.id ?? null
  }

  // The defaults stand first, so that what is passed wins. An explicit undefined would win too, so
  // callers pass null for what is absent.
  const publish = (post: Partial<Post> & Pick<Post, 'type' | 'title' | 'published_at'>) =>
    all.add({
      company_id: bakery.id,
      description: null,
      author_id: null,
      target_id: null,
      group_id: null,
      cover_file_id: null,
      attachment_ids: [],
      location: null,
      starts_at: null,
      ends_at: null,
      allow_comments_and_reactions: true,
      earlier_visits: 0,
      workiversary_count: null,
      ...post,
    })

  // The post is added first, because reactions and comments need its id. Earlier visits fall by
  // one for each day of age and start again after thirty: 41 for today, 12 at 29 days, 41 at 30.
  const tell = ({ picture, files = [], event, ...seed }: SeededPost, order: number) => {
    // The minutes keep posts of one day apart and in the order of the list: the tasting and the
    // kudo, both two days old at places 2 and 3, get 23:58 and 23:57.
    const published = today.minus({ days: seed.daysAgo, minutes: order })
    const time = event?.(today)
    const post = publish({
      type: seed.type,
      title: seed.title,
      description: seed.description,
      author_id: accessOf(seed.author),
      target_id: accessOf(seed.target),
      group_id: groupId(seed.group),
      cover_file_id: picture ? pictures[picture] : null,
      attachment_ids: files.map(
        filename =>
          storeFile(platform, { filename, contentType: 'application/pdf', bytes: drawPdf(filename, []) }).id,
      ),
      location: seed.location ?? null,
      starts_at: time ? iso(time.starts) : null,
      ends_at: time?.ends ? iso(time.ends) : null,
      published_at: iso(published),
      allow_comments_and_reactions: !seed.isClosed,
      earlier_visits: 41 - (seed.daysAgo % 30),
    })
    // From the end of the list, so that those who are signed in as have not reacted to anything yet.
    for (const [code, count] of Object.entries(seed.reactions ?? {})) {
      // Each code starts from the end again, so the same people come back: with 12 claps and 4
      // hearts, the last four gave both. A count above the number of colleagues just takes them
      // all.
      for (const { id } of colleagues.slice(-count)) reactions.add({ post_id: post.id, author_id: id, code })
    }
    // Authors are the colleagues at 12, 15 and 18, so that one thread has different voices. If the
    // list is too short, the comment has no author.
    seed.comments?.forEach((text, index) =>
      comments.add({
        post_id: post.id,
        author_id: colleagues[12 + index * 3]?.id ?? null,
        text,
        created_at: iso(published.plus({ minutes: 20 * (index + 1) })),
      }),
    )
  }

  /** The platform itself writes on a birthday, on an anniversary and on a first day, and so it did all month. */
  const celebrate = () => {
    const uncounted = accessOf(UNCOUNTED)
    for (const { access_id, company_id, birthday_on, hired_on, terminated_on } of employees.all) {
      const access = accesses.get(access_id)
      if (!access || company_id !== bakery.id || terminated_on) continue
      const say = (type: PostType, date: string | null, title: (years: number) => string) => {
        // Read in the zone of today, so that a date that falls on today equals it and isn't taken
        // for one to come. A missing date becomes an invalid one, which fails every comparison
        // below and leads to no post.
        const day = DateTime.fromISO(date ?? '', { zone: today.zone })
        // The last time the day came round: this year's if it has been, otherwise last year's. On
        // 10 January a birthday on 20 December gives the one 21 days ago. Luxon moves 29 February
        // to the 28th in other years.
        const latest = [today.year, today.year - 1].map(year => day.set({ year })).find(each => each <= today)
        const years = latest ? latest.year - day.year : 0
        // Hiring dates are tried both as an anniversary and as a first day, and the number of
        // years decides: 0 lets only the first day through, 2 only the anniversary. Exactly thirty
        // days ago still counts.
        if (!latest || today.diff(latest, 'days').days > 30 || (type === 'FirstDay') !== (years === 0)) return
        publish({
          type,
          title: title(years),
          target_id: access.id,
          group_id: groupId('celebrations'),
          published_at: iso(latest),
          workiversary_count: type === 'Workiversary' && access.id !== uncounted ? years : null,
        })
      }
      say('Birthday', birthday_on, () => `Happy birthday, ${fullName(access)}!`)
      // The title and the stored count both have to leave out the number for this one person, so
      // the check stands in both places.
      say('Workiversary', hired_on, years =>
        access.id === uncounted
          ? `${fullName(access)} is celebrating with us`
          : `${fullName(access)}: ${years} ${years === 1 ? 'year' : 'years'} with us`,
      )
      say('FirstDay', hired_on, () => `Welcome, ${fullName(access)}!`)
    }
  }

  TOLD_POSTS.forEach(tell)
  for (let week = 0; week < WEEKLY_COUNT; week++) {
    const [title, text] = WEEKLY_POSTS[week % WEEKLY_POSTS.length] ?? []
    const seed = { type: 'Announcement', group: 'general', author: 'person38' } as const
    // The week also serves as the order, so each older post moves back by one more minute.
    tell({ ...seed, title: title ?? null, description: `<p>${text}</p>`, daysAgo: 8 + week * 7 }, week)
  }
  celebrate()
  return { all, reactions, comments, visits }
})
