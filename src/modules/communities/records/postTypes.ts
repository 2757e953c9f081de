/** The kinds of posts, as lists ask for them. */
export const POST_TYPES = {
  kudo: 'Kudo',
  birthday: 'Birthday',
  workiversary: 'Workiversary',
  first_day: 'FirstDay',
  announcement: 'Announcement',
  event: 'Event',
} as const

/** Posts come with the platform's own name of their kind. */
const toServerType = (type: string) => `Posts::V2::${type}`

const CELEBRATIONS = [POST_TYPES.birthday, POST_TYPES.first_day, POST_TYPES.workiversary].map(toServerType)

/** Whether a post marks somebody's day. Claps are for something that they did. */
export const isCelebration = (serverType: string) => CELEBRATIONS.includes(serverType)
