/*
 * Shows a task's comments with a field to write another. `useTaskComments` holds the thread, and
 * `Create` gets its `addComment` and `reload`: the first puts a sent comment into the list at
 * once, the second fetches anew when sending has ended. Comments that are there before the first
 * load, such as one's own, are shown already, while the loader or the failure stands below them.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import type { CommentsCommentFragment } from '@/data/graphql/generated/fragments/CommentsComment'
import { explainFailure } from '@/data/http'
import { Button } from '@/orlim/atoms/Button'
import { Loader } from '@/orlim/atoms/Loader'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Comment } from '@/orlim/organisms/comments/Comment'
import { CommentField } from '@/orlim/organisms/comments/CommentField'
import { CommentsList } from '@/orlim/organisms/comments/CommentsList'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useCreateTaskComment } from './useCreateTaskComment'
import { useTaskComments } from './useTaskComments'

/** What people say to a task, the newest first, and where to answer them. */
export function Comments({ task }: { task: { id: number } }) {
  const { t } = useTranslation()
  const { comments, totalCount, hasLoaded, addComment, ...thread } = useTaskComments(task.id)
  return (
    <View style={styles.block}>
      {(hasLoaded || comments.length > 0) && (
        <CommentsList count={totalCount}>
          {comments.map(comment => (
            <Comment key={comment.id} variant="secondary" comment={comment} />
          ))}
        </CommentsList>
      )}
      {thread.loading && <Loader />}
      {thread.hasFailed && !hasLoaded && <LoadFailure isPart onRetry={thread.retry} />}
      {thread.hasMore && (
        <Button
          fullWidth
          isDark
          title={t('comments.fetchMore')}
          loading={thread.isLoadingMore}
          onPress={() => void thread.fetchMore()}
        />
      )}
      <Create
        taskId={task.id}
        known={hasLoaded ? comments : undefined}
        addComment={addComment}
        reload={thread.reload}
      />
    </View>
  )
}

/**
 * `known` has the newest comment first and stays undefined until the list has loaded. An empty
 * list would say that the task has no comments, so that any id counts as new when a lost comment
 * is looked for; undefined leaves that to the clocks.
 */
interface CreateProps {
  taskId: number
  known: readonly CommentsCommentFragment[] | undefined
  addComment: (comment: CommentsCommentFragment) => void
  reload: () => unknown
}

const Create = observer(function Create({ taskId, known, addComment, reload }: CreateProps) {
  const { t } = useTranslation()
  const tellFailure = useFailureToast()
  const { comment, setComment, loading, addComment: send } = useCreateTaskComment(taskId, known)

  // What was sent before somebody came back, or before their latest words, isn't in the list yet.
  const handleEnd = useEffectEvent(reload)
  // Starts with the current `loading` rather than false: if the field is mounted while an earlier
  // comment is still on its way, its end is noticed too.
  const wasSending = useRef(loading)
  // Reloads only when `loading` turns from true to false, whether the comment was taken or not.
  // The ref is updated last, since the comparison needs the value of the run before.
  useEffect(() => {
    if (wasSending.current && !loading) void handleEnd()
    wasSending.current = loading
  }, [loading])

  // Takes back an earlier failure before trying again. A result of exactly `false` is told as a
  // failure without an explanation, whereas a thrown one is explained. Both are handled here, so
  // the caller needn't wait for the promise.
  const handleSend = async () => {
    tellFailure.takeBack()
    try {
      if ((await send(addComment)) === false) tellFailure()
    } catch (failure) {
      tellFailure(explainFailure(failure))
    }
  }
  return (
    <CommentField
      placeholder={t('comments.add.placeholder')}
      text={comment}
      isSending={loading}
      canSend={comment !== ''}
      onChangeText={setComment}
      onSend={() => void handleSend()}
    />
  )
})

const styles = StyleSheet.create({ block: { gap: dimensions.s16 } })
