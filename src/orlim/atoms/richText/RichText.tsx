/*
 * Draws a whole HTML text with native views. The engine settings clean the parsed document first,
 * then the styles for tags and classes apply, and own renderers take over lists, pictures and
 * links. The width starts as that of the window and is replaced by the measured one after the
 * first layout, so that content fits its real place and not the screen.
 */
import {
  type CustomBlockRenderer,
  IMGElementContainer,
  IMGElementContentLoading,
  IMGElementContentSuccess,
  RenderHTML,
  type RenderHTMLProps,
  TChildrenRenderer,
  useIMGElementProps,
  useIMGElementState,
} from '@native-html/render'
import { useMemo, useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'

import { dimensions, type FontWeightName } from '@/orlim/foundations/classicTheme'

import { countItems } from './countItems'
import { openLink } from './openLink'
import { engineSettings, orderedListStyle, unorderedListStyle, useStyles } from './useStyles'

/**
 * Makes the renderer for one kind of list. It draws the marks itself, by the places from
 * `countItems`, the same that the compact text uses.
 */
const renderList = (isOrdered: boolean): CustomBlockRenderer =>
  function List({ TDefaultRenderer, ...props }) {
    // A list within an item gives up its bottom margin, or it would add to the space that the item
    // has below it already.
    const isNested = props.tnode.parent?.tagName === 'li'
    const places = countItems(props.tnode)
    return (
      <TDefaultRenderer {...props} style={isNested ? { ...props.style, marginBottom: 0 } : props.style}>
        <TChildrenRenderer
          tchildren={props.tnode.children}
          renderChild={({ childElement, childTnode, key }) => {
            // Places start at 1, so a missing one is the only falsy case: a child without a mark,
            // which is indented instead. In a list of "A", an item with nothing but a list, and
            // "B", the marks are 1 and 2.
            const place = places.get(childTnode)
            return (
              <View key={key} style={place ? styles.item : styles.innerList}>
                {place && isOrdered && <Text style={orderedListStyle}>{`${place}.`}</Text>}
                {place && !isOrdered && <View style={unorderedListStyle} />}
                <View style={styles.content}>{childElement}</View>
              </View>
            )
          }}
        />
      </TDefaultRenderer>
    )
  }

/** One that can't be loaded leaves no gap, where the library would draw a box with its alternative text. */
const Picture: CustomBlockRenderer = props => {
  const state = useIMGElementState(useIMGElementProps(props))
  if (state.type === 'error') return null
  return (
    <IMGElementContainer style={state.containerStyle}>
      {state.type === 'success' ? (
        <IMGElementContentSuccess {...state} />
      ) : (
        <IMGElementContentLoading {...state} />
      )}
    </IMGElementContainer>
  )
}

/**
 * Made once outside the component: new objects at each drawing would make the library do its work
 * again.
 */
const renderers: RenderHTMLProps['renderers'] = {
  ol: renderList(true),
  ul: renderList(false),
  img: Picture,
}
/** In the row of a paragraph, a browser would make room for a long address beyond the screen's edge. */
const textProps = { style: { maxWidth: '100%' } } as const

/**
 * Takes the attributes and not only the address, since `openLink` tells a mention by its class.
 */
const renderersProps: RenderHTMLProps['renderersProps'] = {
  a: { onPress: (_event, _href, attributes) => openLink(attributes) },
}

interface RichTextProps {
  html: string
  baseFontWeight: FontWeightName
}

export default function RichText({ html, baseFontWeight }: RichTextProps) {
  const { width: windowWidth } = useWindowDimensions()
  const [width, setWidth] = useState(windowWidth)
  const { baseText, tagsStyles, HTMLClassesStyles } = useStyles({ baseFontWeight, compact: false })
  // The library compares the source by identity; a new object each time would have the same text
  // parsed again.
  const source = useMemo(() => ({ html }), [html])
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <RenderHTML
        {...engineSettings}
        baseStyle={baseText}
        tagsStyles={tagsStyles}
        classesStyles={HTMLClassesStyles}
        source={source}
        contentWidth={width}
        renderers={renderers}
        renderersProps={renderersProps}
        defaultTextProps={textProps}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row' },
  innerList: { flexDirection: 'row', paddingLeft: dimensions.s16 },
  content: { flex: 1 },
})
