/*
 * Turns the id in the route into a post on the screen, with its comments and a bar to write one.
 * PostShow only reads the id; Post loads through usePost and picks one of three bodies: the
 * content, a failure with a retry, or the not-found message. The comments ref joins parts that lie
 * far apart: the list inside Content fills it, and the refresh here and the bar in the footer call
 * it. It is null while no list is mounted, hence the optional calls.
 */
import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback, useEffect, useRef } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useOnReturn } from '@/core/hooks'
import { ROUTES, useScreenParams, useTabBar } from '@/core/navigation'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { useShieldAfter } from '@/orlim/stores/secondTapStore'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useCommunities } from '../records/CommunitiesProvider'
import { AddComment } from './comments/AddComment'
import type { CommentsHandle } from './comments/PostCommentsList'
import { Content } from './Content'
import { PostNotFound } from './PostNotFound'
import { usePost } from './usePost'

/** One post as a whole, and what people say to it. A link may lead from one to another on the same screen. */
export default function PostShow() {
  // Whatever the parameter holds becomes a number: "12" gives 12, and a missing one gives NaN, for
  // which usePost skips its query and no visit is recorded.
  const id = Number.parseInt(String(useScreenParams(ROUTES.postShow).id), 10)
  // The key mounts Post anew for another id. Otherwise the text kept in usePost would stay and
  // show under the next post.
  return <Post key={id} id={id} />
}

function Post({ id }: { id: number }) {
  const { post, loading, hasFailed, refresh, refreshing, reload } = usePost(id)
  const comments = useRef<CommentsHandle>(null)
  const { visits } = useCommunities()
  const { setShowTopBorder } = useTabBar()
  const type = post?.type
  useOnReturn(reload)

  useEffect(() => {
    if (id) void visits.createIfNeeded(String(id)).catch(() => {}) // the next opening tries again
  }, [id, visits])

  // The type is known only once the post is there. Depending on it alone keeps a refreshed post of
  // the same type from being logged again.
  useEffect(() => {
    if (type) log(logEvents.communities.goToPostDetail, { type })
  }, [type])

  // The bar for a comment stands right above the tabs.
  useFocusEffect(
    useCallback(() => {
      setShowTopBorder(false)
      // A focus effect cleans up on blur as well as on unmount, so the next screen gets its border
      // back even while this one stays mounted below it.
      return () => setShowTopBorder(true)
    }, [setShowTopBorder]),
  )

  useShieldAfter(`${post?.description}`) // a longer text pushes down what stands below it

  // Post and comments are separate queries, so one pull starts both. Neither waits for the other,
  // and the wheel follows the post alone.
  const handleRefresh = () => {
    void refresh()
    void comments.current?.refresh()
  }
  const renderContent = () => {
    // The post goes before the failure: if only the beginning of its text is known, that is shown
    // and isCut tells the rest.
    if (post) return <Content post={post} isCut={hasFailed} onRetry={handleRefresh} comments={comments} />
    return hasFailed ? <LoadFailure onRetry={handleRefresh} /> : <PostNotFound />
  }
  return (
    <ScreenProvider title={post?.groupTitle} removeSpacing>
      <Screen
        isWhite
        loading={loading}
        onRefresh={handleRefresh}
        isRefreshing={refreshing}
        footer={
          post?.allowCommentsAndReactions && (
            <AddComment postId={id} scrollToFirstComment={() => comments.current?.scrollToFirstComment()} />
          )
        }
      >
        {renderContent()}
      </Screen>
    </ScreenProvider>
  )
}
