import type { RenderHTMLProps } from '@native-html/render'

type Visitors = Required<NonNullable<RenderHTMLProps['domVisitors']>>
type Document = Parameters<Visitors['onDocument']>[0]
type Element = Parameters<Visitors['onElement']>[0]
type Parent = Document | Element
type Child = Parent['children'][number]

/** No editor nests deeper; each level costs the drawing several calls within each other, of which there are so many. */
const DEEPEST = 50

const isParent = (node: Child): node is Element => 'children' in node

/** Everything within, one after the other and without calls in calls. */
function* descendants(parent: Parent): Generator<Child> {
  const waiting = [...parent.children].reverse()
  for (let node = waiting.pop(); node; node = waiting.pop()) {
    yield node
    if (isParent(node))
      for (let index = node.children.length - 1; index >= 0; index--) waiting.push(node.children[index]!)
  }
}

/** Lays what is nested too deep side by side: somebody may send a text that no phone could draw. Its words stay. */
export function limitDepth(document: Document): void {
  let level: Parent[] = [document]
  for (let depth = 0; depth < DEEPEST; depth++) {
    level = level.flatMap(({ children }) => children.filter(isParent))
  }
  for (const parent of level) {
    const leaves = [...descendants(parent)].filter(node => !isParent(node))
    for (const leaf of leaves) leaf.parent = parent
    parent.children = leaves
  }
}
