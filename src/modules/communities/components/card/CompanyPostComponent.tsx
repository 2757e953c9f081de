import type { WidgetProps } from '@/modules/widgets'

import { PostThumbnail } from './PostThumbnail'

/** The frame around it opens the post. */
const CompanyPostComponent = ({ data }: WidgetProps<{ id?: number }>) =>
  data?.id ? <PostThumbnail postId={data.id} hideBorders /> : null

export default CompanyPostComponent
