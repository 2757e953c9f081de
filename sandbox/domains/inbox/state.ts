import { daysFromToday } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { type Said, Sentence } from '../../core/texts'
import { company } from '../company/state'
import { fullName } from '../people/records'
import { people } from '../people/state'
import { posts } from '../posts/state'

interface InboxNotification {
  id: number
  access_id: number
  title: Said
  body: Said
  notifier: string
  /** Where in the app a press leads. */
  mobile_resource_url: string | null
  read_at: string | null
  created_at: string
}

/** Something that waits for somebody's answer. Whoever creates it removes it once it is answered. */
export interface InboxRequest {
  id: number
  /** Whose inbox it lies in. */
  access_id: number
  type: string
  text: Said
  description: Said | null
  due_date: string | null
  icon: string | null
  avatar_access_identifier: number | null
  /** A page of the web front end, without its address. */
  remote_url: string | null
  /** What the answer is about: an approval flow, a set of questions, a document. */
  resource_identifier: number | null
  created_at: string
}

type Caller = { platform: Platform }

export const inbox = defineState(platform => {
  const notifications = new Table<InboxNotification>(6001)
  const requests = new Table<InboxRequest>(6501)
  const { personas, users, accesses } = people(platform)

  const [manager] = accesses.all
  const [latestPost] = posts(platform).all.all
  const news = [
    {
      title: latestPost?.title ?? 'New post in your company',
      body: manager ? new Sentence('{{name}} wrote to everybody.', { name: fullName(manager) }) : '',
      notifier: 'posts',
      mobile_resource_url: `/posts/${latestPost?.id}`,
    },
    {
      title: 'Your time off was approved',
      body: 'Enjoy it!',
      notifier: 'timeoff',
      mobile_resource_url: null,
    },
    {
      title: 'A training waits for you',
      body: 'Have a look at when it takes place.',
      notifier: 'trainings',
      mobile_resource_url: '/trainings/list',
    },
  ]

  // Enough for the list to page, the newest unread. Nobody has told the other company's people anything yet.
  const { bakery } = company(platform)
  for (const { key, email } of personas) {
    const access = accesses.find(({ user_id }) => user_id === users.find(user => user.email === email)?.id)
    if (access?.company_id !== bakery.id) continue
    for (let age = 24; age > 0; age--) {
      const created_at = new Date(platform.now().getTime() - age * 9 * 3_600_000).toISOString()
      const [first] = news
      const told = news[(age - 1) % news.length] ?? first
      if (told) {
        notifications.add({
          access_id: access.id,
          ...told,
          read_at: age > 3 ? created_at : null,
          created_at,
        })
      }
    }
    if (key === 'employee') {
      requests.add({
        access_id: access.id,
        type: 'pending_equipment_return', // newer than the app
        text: 'Hand back the keys of the old shop',
        description: 'Bring them to the office; you will get a receipt.',
        due_date: daysFromToday(platform, 12),
        icon: 'lock-locked',
        avatar_access_identifier: null,
        remote_url: null,
        resource_identifier: null,
        created_at: platform.now().toISOString(),
      })
    }
  }
  return { notifications, requests }
})

/** Tells somebody that something has happened. */
export const notify = (
  from: Caller,
  access_id: number,
  news: Pick<InboxNotification, 'title' | 'body' | 'notifier'> & { mobile_resource_url?: string },
) =>
  inbox(from).notifications.add({
    mobile_resource_url: null,
    ...news,
    access_id,
    read_at: null,
    created_at: from.platform.now().toISOString(),
  })

/** Puts a question into somebody's inbox. */
export const ask = (
  from: Caller,
  access_id: number,
  question: Pick<InboxRequest, 'type' | 'text'> & Partial<Omit<InboxRequest, 'id' | 'access_id'>>,
) =>
  inbox(from).requests.add({
    description: null,
    due_date: null,
    icon: null,
    avatar_access_identifier: null,
    remote_url: null,
    resource_identifier: null,
    created_at: from.platform.now().toISOString(),
    ...question,
    access_id,
  })
