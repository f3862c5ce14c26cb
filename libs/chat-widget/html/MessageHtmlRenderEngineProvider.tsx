import {type PropsWithChildren, useMemo} from 'react'
import {
  defaultHTMLElementModels,
  defaultSystemFonts,
  type MixedStyleDeclaration,
  TRenderEngineProvider,
} from '~/platform/html/engine'
import {os} from '~/platform/os'
import {getFonts, type Theme, useTheme} from '~/shared/ui/uikit'
import {type Attributes, getAnchorStyles, getLineLimit, getMixedMessageHtmlStyles} from './markupStyles'

const SYSTEM_FONTS = [...os.select(getFonts()), ...defaultSystemFonts]

/** The engine ranks these above the margins that a paragraph's attributes name. A title with room below is a `div`. */
const TAGS_STYLES = {p: {margin: 0, marginBottom: '4px'}}

interface Node {
  attributes: Attributes
}

function getMessageHTMLElementModels(theme: Pick<Theme, 'colors' | 'oldFonts'>) {
  const {div, p, section, span, b, strong, i, em, a} = defaultHTMLElementModels
  const block = {getMixedUAStyles: ({attributes}: Node) => getMixedMessageHtmlStyles(attributes, theme)}
  const text = {
    ...block,
    getReactNativeProps: ({attributes}: Node) => ({text: {numberOfLines: getLineLimit(attributes)}}),
  }
  // On Android each weight is a family of its own, and the regular one has no bold face.
  const bold = {
    ...text,
    mixedUAStyles: {...b.mixedUAStyles, fontFamily: theme.oldFonts.BodyMSemiBold.fontFamily},
  }
  return {
    div: div.extend(block),
    p: p.extend(block),
    section: section.extend(block),
    span: span.extend(text),
    b: b.extend(bold),
    strong: strong.extend(bold),
    i: i.extend(text),
    em: em.extend(text),
    a: a.extend({getMixedUAStyles: ({attributes}: Node) => getAnchorStyles(attributes, theme)}),
  }
}

/** One engine for all formatted messages inside. A new one would parse them all again. */
export function MessageHtmlRenderEngineProvider({children}: PropsWithChildren) {
  const {colors, oldFonts} = useTheme()
  const baseStyle = useMemo(
    () => ({...oldFonts.BodyM, color: colors.g500}) as MixedStyleDeclaration,
    [colors, oldFonts],
  )
  const models = useMemo(() => getMessageHTMLElementModels({colors, oldFonts}), [colors, oldFonts])
  return (
    <TRenderEngineProvider
      baseStyle={baseStyle}
      customHTMLElementModels={models}
      systemFonts={SYSTEM_FONTS}
      tagsStyles={TAGS_STYLES}
      enableCSSInlineProcessing
    >
      {children}
    </TRenderEngineProvider>
  )
}
