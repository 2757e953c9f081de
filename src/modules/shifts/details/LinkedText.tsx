import { Fragment } from 'react'

import { Link } from '@/orlim/atoms/Link'
import { TextComponent } from '@/orlim/atoms/TextComponent'

/** A full stop or a bracket behind an address belongs to the sentence. */
const ADDRESS = /((?:https?:\/\/|www\.)[^\s<>]*[^\s<>.,;:!?'")\]])/i

/** What somebody wrote, with its web addresses to press. */
export const LinkedText = ({ children }: { children: string }) => (
  <TextComponent fontSize="16">
    {children.split(ADDRESS).map((part, index) =>
      index % 2 === 0 ? (
        <Fragment key={index}>{part}</Fragment>
      ) : (
        <Link
          key={index}
          to={/^www/i.test(part) ? `https://${part}` : part}
          fontSize="16"
          fontWeight="semibold"
          color="viridian1200"
        >
          {part}
        </Link>
      ),
    )}
  </TextComponent>
)
