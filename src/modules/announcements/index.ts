export { type AnnouncementEntry, ANNOUNCEMENTS } from './announcements'
