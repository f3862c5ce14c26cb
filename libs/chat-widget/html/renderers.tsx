/*
 * Draws the tags of a message: blocks with icons, cards and rows, texts with icons inside them,
 * links and pictures. The engine picks a renderer by tag from `MESSAGE_HTML_RENDERERS` and passes
 * in styles already worked out from the attributes; the renderers correct these where the engine
 * falls short. Presses go out through the props that the message registers for `a` and `img`. A
 * link and a picture in it share one press, so their renderers have to agree on which of them
 * reports it.
 */
import omit from 'lodash/omit'
import {
  type GestureResponderEvent,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
} from 'react-native'
import {MESSAGE_HTML_ATTRNAMES as ATTR, getIconSize, getImageCdnUrl} from '~/libs/chat-widget-core'
import {
  type CustomBlockRenderer,
  type CustomMixedRenderer,
  type CustomRendererProps,
  type CustomTextualRenderer,
  IMGElementContentError,
  IMGElementContentLoading,
  IMGElementContentSuccess,
  type IMGElementProps,
  type TBlock,
  TChildrenRenderer,
  type TNode,
  useIMGElementState,
  useInternalRenderer,
  useRendererProps,
} from '~/platform/html/engine'
import {LightPicture} from '~/platform/picture/LightPicture'
import {useTheme} from '~/shared/ui/uikit'
import {normalizePictureUri} from '../options/addresses'
import {
  type Attributes,
  composeGapValue,
  composeTextAlignStyle,
  getColorValue,
  getPaddingXForCardSize,
  isLayoutHost,
} from './markupStyles'

export interface PictureRendererProps {
  /**
   * The address is that of the link around the picture, if it has one, or else of the picture
   * itself.
   */
  onPress?(event: GestureResponderEvent, address: string): void
}

interface IconProps {
  attributes: Attributes
  /** Of the text around it. The markup's own colour wins. */
  color?: string
  /**
   * The side to draw at, when it differs from the size in which the icon is fetched.
   */
  renderSize?: number
  style?: StyleProp<ImageStyle>
}

function IconRenderer({attributes, color, renderSize, style}: IconProps) {
  const {colors} = useTheme()
  const size = getIconSize(attributes[ATTR.size])
  const side = renderSize ?? size
  // The markup's colour comes first, then that of the text around, then `g400`. Each may be a key
  // of the theme or a plain colour, and an empty one is passed over.
  const tintColor = getColorValue(attributes[ATTR.color] || color || 'g400', colors)
  return (
    <LightPicture
      source={{uri: getImageCdnUrl('uikit', 'icons', `${size}/${attributes[ATTR.icon]}.png`)}}
      resizeMode="contain"
      style={[{width: side, height: side, tintColor}, style]}
    />
  )
}

/**
 * True for a first child that lies directly in the body or one level deeper. Such an icon gets the
 * margins of `leadingIcon`.
 */
const isFirstRenderChild = ({nodeIndex, parent}: TNode) =>
  nodeIndex === 0 && (parent?.tagName === 'body' || parent?.parent?.tagName === 'body')

const BlockRenderer: CustomBlockRenderer = props => {
  const {TDefaultRenderer, tnode} = props
  const {attributes} = tnode

  // The icon is put before the block's own children, which have to be rendered here because
  // children given to the default renderer replace its own.
  if (attributes[ATTR.icon]) {
    return (
      <TDefaultRenderer {...props}>
        <IconRenderer attributes={attributes} style={isFirstRenderChild(tnode) && styles.leadingIcon} />
        <TChildrenRenderer tchildren={tnode.children} />
      </TDefaultRenderer>
    )
  }

  const type = attributes[ATTR.type]
  const sides = type?.includes('card') ? getPaddingXForCardSize(type) : undefined
  // The card's style already has a horizontal padding that doesn't count the bubble's. The left
  // and right ones are more specific and override it, so a medium card goes from 16 to 4 at each
  // side.
  const style = sides === undefined ? props.style : {...props.style, paddingLeft: sides, paddingRight: sides}
  const Renderer = isLayoutHost(attributes) ? LayoutHostRenderer : TDefaultRenderer
  return <Renderer {...props} style={style} />
}

const isTextual = ({type}: TNode) => type === 'text' || type === 'phrasing'

/** The engine joins neighbouring texts into one. In a row or a column each is an item of its own. */
function LayoutHostRenderer(props: CustomRendererProps<TBlock>) {
  const {TDefaultRenderer, tnode, style, propsFromParent} = props
  const [first, ...others] = tnode.children
  // Neighbouring texts arrive as a single child without a tag that wraps them all. Only then are
  // its children taken out; a phrasing child with a tag of its own stays whole.
  const isJoined = first?.type === 'phrasing' && !first.tagName && others.length === 0
  // The gap comes after the engine's style, which can't hold it. Shrinking keeps a long row within
  // its parent.
  const layoutStyle = {...style, ...composeGapValue(tnode.attributes[ATTR.layout]), flexShrink: 1}
  // Each text gets a view of its own, which carries the text's native styles and the key. Children
  // that aren't text are rendered as they are. A row with an icon, "Цена" and "900 ₽" so has three
  // items with the gap between them.
  return (
    <TDefaultRenderer {...props} style={layoutStyle}>
      <TChildrenRenderer
        tchildren={isJoined ? first.children : tnode.children}
        propsForChildren={propsFromParent}
        renderChild={({key, childElement, childTnode}) =>
          isTextual(childTnode) ? (
            <View
              key={key}
              {...childTnode.getReactNativeProps()?.view}
              style={[styles.textItem, childTnode.getNativeStyles()]}
            >
              {childElement}
            </View>
          ) : (
            childElement
          )
        }
      />
    </TDefaultRenderer>
  )
}

const TextualRenderer: CustomTextualRenderer = props => {
  const {TDefaultRenderer, tnode, textProps} = props
  const style = StyleSheet.flatten(props.style as TextStyle) ?? {}
  // An icon inside a text is as large as the font, so at a font size of 15 it is drawn 15 by 15.
  // Without a font size it keeps its own.
  if (tnode.attributes[ATTR.icon]) {
    const color = typeof style.color === 'string' ? style.color : undefined
    return <IconRenderer attributes={tnode.attributes} color={color} renderSize={style.fontSize} />
  }
  // Last, or the bubble's alignment of all its texts would win.
  const alignment = composeTextAlignStyle(tnode.attributes[ATTR.textAlign] || style.textAlign)
  // In a list of styles the last wins. If neither the attribute nor the style names left, center
  // or right, `alignment` is undefined and the bubble's stays.
  return (
    <TDefaultRenderer
      {...props}
      style={style}
      textProps={{...textProps, style: [textProps.style, alignment]}}
    />
  )
}

/** The engine's own renderer ignores a link without an address, and such a link may name an action. */
const AnchorRenderer: CustomMixedRenderer = props => {
  const {TDefaultRenderer, tnode} = props
  const {onPress} = useRendererProps('a')
  // A link around nothing but a picture leaves the press to the picture, which reports the link's
  // address itself. With other content beside the picture, the link keeps its own press.
  const holdsOnlyPicture = tnode.children.length === 1 && tnode.children[0]?.tagName === 'img'
  const press = (event: GestureResponderEvent) =>
    onPress?.(event, tnode.attributes.href ?? '', tnode.attributes, '_blank')
  return <TDefaultRenderer {...props} onPress={holdsOnlyPicture ? undefined : press} />
}

/** As wide as its bubble, or a card in it, has room for. The engine only knows the width of the window. */
function Picture({containerProps, testID, onPress, ...picture}: IMGElementProps) {
  const state = useIMGElementState(picture)
  const {width, height} = state.dimensions
  // The height has to follow the width. A picture of 600 × 300 has a ratio of 2, so in a card with
  // room for 400 it becomes 400 × 200; a fixed height would leave it at 300.
  const fit = {maxWidth: '100%', height: 'auto', aspectRatio: width / height} as const
  // The engine's width and height for the container are left out, as they come from the window's
  // width. The container stretches to its parent instead, and `fit` is spread last to override the
  // engine's image size.
  return (
    <Pressable
      {...containerProps}
      testID={testID}
      onPress={onPress}
      style={[styles.picture, omit(state.containerStyle, 'width', 'height')]}
    >
      {state.type === 'loading' && <IMGElementContentLoading {...state} />}
      {state.type === 'error' && <IMGElementContentError {...state} />}
      {state.type === 'success' && (
        <IMGElementContentSuccess {...state} imageStyle={{...state.imageStyle, ...fit}} />
      )}
    </Pressable>
  )
}

const ImageRenderer: CustomBlockRenderer = props => {
  const {attributes, parent} = props.tnode
  const {rendererProps} = useInternalRenderer('img', props)
  const {onPress} = useRendererProps('img') as PictureRendererProps
  const uri = normalizePictureUri(attributes.src ?? '')
  // Only a link that is the direct parent counts, and an empty address falls back to the picture's
  // own. With neither, a press does nothing.
  const target = (parent?.tagName === 'a' && parent.attributes.href) || uri
  return <Picture {...rendererProps} source={{uri}} onPress={event => target && onPress?.(event, target)} />
}

/**
 * Tags that aren't listed, such as `b` or `em`, keep the engine's own renderer and differ only by
 * their models.
 */
export const MESSAGE_HTML_RENDERERS = {
  div: BlockRenderer,
  p: BlockRenderer,
  section: BlockRenderer,
  span: TextualRenderer,
  a: AnchorRenderer,
  img: ImageRenderer,
}

const styles = StyleSheet.create({
  leadingIcon: {marginBottom: 8, marginHorizontal: 'auto'},
  textItem: {flexDirection: 'row', flexShrink: 1},
  // A row, and nothing between it and the picture: else a phone would keep the height of the whole one.
  picture: {flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'center'},
})
