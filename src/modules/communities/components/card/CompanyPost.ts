import { lateComponent } from '@/core/hooks'
import { navigationRef, ROUTES } from '@/core/navigation'
import type { DataWidgetDescriptor } from '@/modules/widgets'
import { preloadPreview } from '@/orlim/atoms/DescriptionHTML'

/** The card comes with the drawing of its text. */
async function loadCard() {
  const [card] = await Promise.all([import('./CompanyPostComponent'), preloadPreview()])
  return card
}

/** The widget of one post: `data` is the post, or anything that has its id. The cache has to hold the post itself. */
export const CompanyPost: DataWidgetDescriptor = {
  name: 'CompanyPost',
  categories: ['home'],
  weight: 'high',
  optimisticHeight: 240,
  holdsButtons: true,
  component: lateComponent(loadCard),
  onPress: (post: { id: number }) => navigationRef.navigate(ROUTES.postShow, { id: post.id }),
}
