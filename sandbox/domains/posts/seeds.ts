/*
 * Holds the made-up content of the feed as plain data, without ids. People stand as logins, groups
 * as identifiers, covers as keys, and times as distances from today, so the posts keep their age
 * whenever the state is built. The state module resolves all of these and creates the records.
 * Position matters in the list of told posts, because it decides the minute at which each one is
 * published.
 */
import type { DateTime } from 'luxon'
import type { Post, PostType } from './records'

/**
 * The stored files are a record over these keys, so a new key doesn't compile until it has a file
 * in the state module.
 */
export type Picture = 'shelf' | 'poster' | 'counter' | 'video'

/**
 * Title and description have to be given, even as null, because a post without one of them is a
 * case worth showing. What is optional ends as null, as an empty list or as nothing added.
 */
export interface SeededPost extends Pick<Post, 'title' | 'description'> {
  type: PostType
  /**
   * "celebrations" is not offered here: that group is filled by the posts that are worked out from
   * the employees' dates.
   */
  group: 'general' | 'bakers' | null
  /** Days and hours before today's first minute; below zero it is today. */
  daysAgo: number
  /** The part of somebody's address before the "@"; nobody when it is null. */
  author?: string | null
  picture?: Picture
  /**
   * Names only. Each becomes a PDF of its own that is drawn from its name when the post is made.
   */
  files?: string[]
  location?: string
  /**
   * Gets midnight at the start of today and returns full moments, so an event can lie before,
   * around or after today. An end of null leaves it open.
   */
  event?: (today: DateTime) => { starts: DateTime; ends: DateTime | null }
  /**
   * Turns off comments and reactions for the post together; there is one switch for both.
   */
  isClosed?: boolean
  /**
   * Emoji code to number of people. The order of the keys is the order in which the groups appear
   * later. Leave a code out when nobody used it: the count is taken with slice(-count), and zero
   * would take the whole list.
   */
  reactions?: Record<string, number>
  /**
   * HTML, oldest first: the first is dated twenty minutes after the post, the next forty.
   */
  comments?: string[]
  /**
   * A login as with the author, for the person whom the post is about.
   */
  target?: string
}

/**
 * Longer than the 140 characters of a shortened text and full of markup, so the list and the
 * single post show it differently: cut and plain in one, whole and formatted in the other.
 */
const LONG_TEXT = `<p>From the first of the month we bake with flour from <strong>two mills</strong> instead of one. What changes for you:</p>
<ul><li>The sacks with the green seam are the <em>stronger</em> flour: it takes three percent more water.</li>
<li>Rest the dough for twenty minutes longer before it is shaped, on cold days for thirty.</li>
<li>Write the lot number on the sheet by the mixer, so that we can tell the mills what we find.</li></ul>
<p>We have tried it for six weeks on La Palma. The loaves keep a day longer, and nobody wants to go back.</p>
<p>Questions? Ask Dolores, or come to the tasting on Thursday at the ovens. There will be butter.</p>`

/** Nothing in it lets a line end. */
const LONG_ADDRESS =
  'https://sourdough.quorvelle.test/tastings/2025/Arbeitszeitkontenübersicht_und_Sauerteigverkostungsprotokoll.pdf'

/** The posts that show what a post can look like. The latest stands first. */
export const TOLD_POSTS: SeededPost[] = [
  {
    type: 'Announcement',
    group: 'general',
    daysAgo: 0,
    title: 'New flour from two mills',
    description: LONG_TEXT,
    author: 'manager',
    picture: 'shelf',
    files: ['Dough times.pdf', 'What the mills promise us about protein, ash and the falling number.pdf'],
    reactions: { clap: 12, heart: 4, croissant: 1 },
    comments: [
      'Does this count for the rye as well?',
      'For the rye nothing changes, Ana.',
      'The green ones are at the back, behind the <strong>salt</strong>.',
    ],
  },
  {
    type: 'Event',
    group: 'general',
    daysAgo: 1,
    title: 'Open days at the bakery',
    description: '<p>Families and neighbours look into the ovens. Come by, even when it is your day off.</p>',
    author: 'manager',
    picture: 'counter',
    location: 'Calle del Pez 12, Madrid',
    // Runs across the whole of today at any hour: with today on the 10th, it lasts from the 9th at
    // 10:00 to the 11th at 20:00.
    event: today => ({
      starts: today.minus({ days: 1 }).set({ hour: 10 }),
      ends: today.plus({ days: 1 }).set({ hour: 20 }),
    }),
    reactions: { party: 7 },
    comments: ['My two will come and eat everything.'],
  },
  {
    type: 'Event',
    group: 'bakers',
    daysAgo: 2,
    title: 'Sourdough tasting',
    description: `<p>Six starters, one winner. Bring your own knife.</p>
<p>Last year’s notes: <a href="${LONG_ADDRESS}">${LONG_ADDRESS}</a></p>`,
    author: 'person12',
    comments: [`Mine is from here: ${LONG_ADDRESS}`],
    // Whether this one is ahead, under way or over depends on the hour at which one looks.
    event: today => ({ starts: today.set({ hour: 18 }), ends: today.set({ hour: 20 }) }),
  },
  {
    type: 'Kudo',
    group: 'general',
    daysAgo: 2,
    title: 'Thank you, Álvaro',
    description: '<p>For the night on which the big oven stood still and nobody in town noticed.</p>',
    author: 'employee',
    target: 'person3',
    reactions: { clap: 23, muscle: 5, fire: 2, raised_hands: 1 },
    comments: ['Well deserved!'],
  },
  {
    type: 'Announcement',
    group: 'general',
    daysAgo: 3,
    title: 'How the new oven sounds',
    description: '<p>Four seconds of happiness.</p>',
    author: 'person12',
    picture: 'video',
    reactions: { eyes: 3 },
  },
  {
    type: 'Event',
    group: 'general',
    daysAgo: 4,
    title: 'Summer party',
    description: '<p>Save the evening. There is a band, and for once somebody else bakes.</p>',
    author: 'manager',
    picture: 'poster',
    location: 'Parque del Oeste, next to the kiosk with the green roof, Madrid',
    // The event without an end: ends_at stays null. Its eight different emojis also make the
    // longest row of reactions.
    event: today => ({ starts: today.plus({ days: 12 }).set({ hour: 19, minute: 30 }), ends: null }),
    reactions: { party: 31, hooray: 12, heart: 9, joy: 4, rocket: 3, eyes: 2, fire: 2, croissant: 1 },
  },
  {
    type: 'Announcement',
    group: null,
    daysAgo: 5,
    title: 'The car park is closed on Friday',
    description: '<p>The ground is being marked anew. Please come by bus or by bicycle.</p>',
    author: null,
    isClosed: true,
  },
  {
    type: 'Announcement',
    group: 'bakers',
    daysAgo: 6,
    title:
      'Arbeitszeitkontenübersicht und Betriebsvereinbarungsentwurf: what Maximiliana Wolkenstein-Trostburg zu Rodenegg has written for you to read',
    description: null,
    author: 'person26',
    files: ['Betriebsvereinbarungsentwurf.pdf'],
  },
  {
    type: 'Announcement',
    group: 'general',
    daysAgo: 7,
    title: null,
    description: '<p>Lost: one blue glove. Found: one red glove. The owner of both may laugh.</p>',
    author: 'person5',
    reactions: { joy: 8 },
  },
  {
    type: 'Event',
    group: 'general',
    daysAgo: 9,
    title: null,
    description: '<p>The second-hand shelf in the hall is open. Take a book, bring a book.</p>',
    author: 'person34',
    // Under way as well, but over several days and without a title, so whatever shows it has only
    // the description to go by.
    event: today => ({
      starts: today.minus({ days: 3 }).set({ hour: 9 }),
      ends: today.plus({ days: 2 }).set({ hour: 17 }),
    }),
  },
]

/** Whose years with the company nobody has counted: the post about their anniversary names none. */
export const UNCOUNTED = 'person18'

/** What goes on every week, so that the feed has an end that is worth scrolling to. */
export const WEEKLY_POSTS = [
  ['Order sheet for next week', 'Please hand in what you need until Wednesday noon.'],
  [
    'Bread of the week: spelt with walnuts',
    'Six hundred grams, a dark crust, and at its best on the second day.',
  ],
  ['The coffee machine is back', 'It grinds again, and quieter than before.'],
  [
    'Delivery rounds change on Monday',
    'The northern round starts at half past five, the southern one at six.',
  ],
  ['Thirty loaves for the food bank', 'Thank you to everybody who stayed an hour longer on Saturday.'],
] as const
