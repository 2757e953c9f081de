import { defaultHTMLElementModels, type Element, HTMLContentModel, isDomElement } from '@native-html/render'

/** The tags that the HTML engine draws. It leaves out all others, with the words in them. */
const drawnTags = new Set<string>(
  Object.values(defaultHTMLElementModels)
    .filter(({ contentModel }) => contentModel !== HTMLContentModel.none)
    .map(({ tagName }) => tagName),
)

/** The frame of a page, and what no reader of one sees. */
const silentTags = new Set(['html', 'head', 'title', 'script', 'style', 'template', 'datalist'])

/**
 * Leaves the engine nothing that it can't draw: of a tag that it doesn't know only the content stays. It looks names up in
 * plain objects and breaks at one that every object knows, such as "constructor". No style here goes by an id.
 */
export function makeDrawable(element: Element): void {
  if (!isDomElement(element)) return // at the end of a text that was cut within a tag
  const { attribs, children, parent } = element
  delete attribs.id
  if (attribs.class) attribs.class = attribs.class.replace(/\S+/g, name => (name in {} ? '' : name))
  if (!parent || drawnTags.has(element.name) || silentTags.has(element.name)) return
  parent.children.pop() // its end was just read: it is the last one there
  for (const child of children) {
    child.parent = parent
    parent.children.push(child)
  }
}
