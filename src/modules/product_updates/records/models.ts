import type { AllProductUpdateModulesQuery } from '@/data/graphql/generated/operations/AllProductUpdateModules'
import type { AllProductUpdatesQuery } from '@/data/graphql/generated/operations/AllProductUpdates'

type Answers = NonNullable<AllProductUpdatesQuery['productUpdates']>
type UpdateNode = Answers['updatesConnection']['nodes'][number]
type ModuleAnswers = NonNullable<AllProductUpdateModulesQuery['productUpdates']>
type ModuleNode = ModuleAnswers['updateModulesConnection']['nodes'][number]

/** A part of the product that articles are about. */
export class ProductUpdateModuleModel {
  readonly id: number
  readonly name: string
  /** Names it to the platform. */
  readonly urlIdentifier: string

  constructor({ id, name, urlIdentifier }: Omit<ModuleNode, '__typename'>) {
    this.id = id
    this.name = name ?? ''
    this.urlIdentifier = urlIdentifier ?? ''
  }
}

export class ImageModel {
  readonly src: string
  readonly height: number
  readonly width: number

  constructor({ src, height, width }: Omit<NonNullable<UpdateNode['thumbnail']>, '__typename'>) {
    this.src = src ?? ''
    this.height = height ?? 0
    this.width = width ?? 0
  }

  /** Unknown sizes are drawn like a photo. */
  get aspectRatio() {
    return this.width / this.height || 1.5
  }
}

/** An article about something new in the product. */
export class ProductUpdateModel {
  readonly id: string
  /** The add-on that it presents, as the billing service calls it; several are joined by commas. */
  readonly chargebeeModuleName: string
  readonly marketplaceSlug: string
  /** The article itself, a structured text as JSON. */
  readonly longDescription: string
  readonly relatedModule: ProductUpdateModuleModel | null
  readonly releaseDate: string
  readonly shortDescription: string
  /** Names it in addresses and requests. */
  readonly slug: string
  readonly thumbnail: ImageModel | null
  readonly title: string
  readonly author: { name: string; position: string } | null

  constructor(node: UpdateNode) {
    const { authorName: name, authorPosition: position } = node
    this.id = node.id
    this.chargebeeModuleName = node.chargebeeModuleName ?? ''
    this.marketplaceSlug = node.marketplaceSlug ?? ''
    this.longDescription = node.longDescription ?? ''
    this.relatedModule = node.productModule && new ProductUpdateModuleModel(node.productModule)
    this.releaseDate = node.releaseDate ?? ''
    this.shortDescription = node.shortDescription ?? ''
    this.slug = node.slug ?? ''
    this.thumbnail = node.thumbnail?.src ? new ImageModel(node.thumbnail) : null
    this.title = node.title ?? ''
    this.author = name && position ? { name, position } : null
  }
}
