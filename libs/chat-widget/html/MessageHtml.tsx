/*
 * Draws the HTML of one message and turns the engine's press callbacks into the message's own
 * three handlers. The markup is patched, then handed over as `source`, while the handlers reach
 * the renderers through `renderersProps`. It has to stand inside a
 * `MessageHtmlRenderEngineProvider`, which holds the base style and the tag models.
 */
import {memo, useMemo} from 'react'
import {type GestureResponderEvent, type StyleProp, type TextStyle, useWindowDimensions} from 'react-native'
import {MESSAGE_ACTION_ATTRNAME} from '~/libs/chat-widget-core'
import {type RenderersProps, RenderHTMLConfigProvider, RenderHTMLSource} from '~/platform/html/engine'
import {useOptions} from '../options/options'
import {MESSAGE_HTML_RENDERERS, type PictureRendererProps} from './renderers'

type PressHandler = (target: string, event: GestureResponderEvent) => void

export interface MarkupPresses {
  /** Gets the id of one of the message's actions. */
  onMessageActionPress: PressHandler
  onMessageLinkPress: PressHandler
  onMessageImagePress: PressHandler
}

interface Props extends MarkupPresses {
  /** Sanitised already. */
  html: string
  textStyle?: StyleProp<TextStyle>
}

/** The engine drops a span without text before any renderer sees it, so such an icon is given an unseen character. */
const EMPTY_ICON = /(<span [^>]*\bdata-icon="[^"]+"[^>]*>)\s*(?=<\/span>)/g

export const MessageHtml = memo(function MessageHtml({
  html,
  textStyle,
  onMessageActionPress,
  onMessageLinkPress,
  onMessageImagePress,
}: Props) {
  const {allowFontScaling} = useOptions().layout
  // Read with the hook, so a resized window or an unfolded phone draws the message again with the
  // new width.
  const {width} = useWindowDimensions()
  // An icon span without text gets a zero-width space, and one that has text stays as it is. The
  // memo keeps one object for the same html, so other renders don't hand the engine a new source.
  const source = useMemo(() => ({html: html.replace(EMPTY_ICON, '$1&#8203;')}), [html])
  const textProps = useMemo(() => ({allowFontScaling, style: textStyle}), [allowFontScaling, textStyle])

  const renderersProps = useMemo((): Partial<RenderersProps> => {
    const img: RenderersProps['img'] & PictureRendererProps = {
      onPress: (event, address) => onMessageImagePress(address, event),
    }
    return {
      img,
      a: {
        // An action wins over the address: a link to "tel:1" with the action id "call" reports
        // only "call". An empty id counts as none, and the press goes to the link handler.
        onPress(event, href, attributes) {
          const actionId = attributes[MESSAGE_ACTION_ATTRNAME]
          if (actionId) onMessageActionPress(actionId, event)
          else onMessageLinkPress(href, event)
        },
      },
    }
  }, [onMessageActionPress, onMessageLinkPress, onMessageImagePress])

  return (
    <RenderHTMLConfigProvider
      renderers={MESSAGE_HTML_RENDERERS}
      renderersProps={renderersProps}
      defaultTextProps={textProps}
      enableExperimentalBRCollapsing
      enableExperimentalGhostLinesPrevention
    >
      <RenderHTMLSource source={source} contentWidth={width} />
    </RenderHTMLConfigProvider>
  )
})
