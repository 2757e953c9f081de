import { reaction } from 'mobx'
import { useLayoutEffect } from 'react'

import type { Model } from './Model'

/**
 * Lets the draft of an open form follow the record that lists show, until somebody changes a field: an earlier save may
 * still be on its way, and others may change the record, too.
 */
export function useFollowing<Attributes extends object>(
  draft: Model<Attributes>,
  listed: Model<Attributes> | undefined,
) {
  // As soon as the form is drawn: an answer that came before a later effect would be missed for good.
  useLayoutEffect(
    () =>
      reaction(
        () => listed?.committedAttributes,
        latest => {
          if (latest && !draft.hasChanges()) draft.receive(latest)
        },
      ),
    [draft, listed],
  )
}
