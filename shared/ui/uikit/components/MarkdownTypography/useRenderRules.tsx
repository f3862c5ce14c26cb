/*
 * Builds the table of rules that turns markdown nodes into the kit's elements. Children are drawn
 * first, and an enclosing rule either wraps them or clones them with its own props. Where two
 * rules restyle the same element, the outer one's font and colour win, while their styles add up.
 * Texts that no rule restyles inherit their look from the textgroup around them.
 */
import {Children, cloneElement, isValidElement, type ReactNode} from 'react'
import {Pressable, type StyleProp, Text, View, type ViewStyle} from 'react-native'
import type {MarkdownRules} from '~/platform/markdown/contract'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import type {ColorName} from '../../tokens/colors'
import type {OldFontName} from '../../tokens/oldFonts'
import {Divider} from '../Divider/Divider'
import {Typography, type TypographyProps} from '../Typography/Typography'
import {MarkdownImage} from './MarkdownImage'
import {getBaseFont, getBoldFont} from './markdownFonts'

export interface MarkdownLook {
  color?: ColorName
  overridingBodyFont?: OldFontName
  /** For the headings of all levels. */
  overridingHeadingFont?: OldFontName
  imageStyle?: StyleProp<ViewStyle>
  /** Pictures keep their own proportions in place of a fixed height. */
  autosizeImage?: boolean
}

/**
 * Both types are taken from the contract, so the rules here follow any change to it.
 */
type Rule = NonNullable<MarkdownRules[string]>
type Node = Parameters<Rule>[0]

/** The texts inside a node are drawn before the node itself, which then changes their look. */
const restyle = (children: ReactNode[], props: TypographyProps) =>
  Children.map(children, child =>
    isValidElement<TypographyProps>(child)
      ? cloneElement(child, {...props, style: [child.props.style, props.style]})
      : child,
  )

const lineBreak: Rule = ({key}) => <Text key={key}>{'\n'}</Text>

/**
 * `inherit` leaves the look to the surrounding Typography until a rule such as bold or link
 * replaces these props.
 */
const text: Rule = ({key, content}) => (
  <Typography key={key} font="inherit" color="inherit">
    {content}
  </Typography>
)

/**
 * In a list that starts at 3, the second item has index 1 and the markup `)`, which makes `4)`. A
 * list without a start number counts from 1.
 */
const listMarker = (item: Node, list: Node) =>
  list.type === 'bullet_list' ? '—' : `${(Number(list.attributes.start) || 1) + item.index}${item.markup}`

export function useRenderRules({
  color = 'textPrimary',
  overridingBodyFont,
  overridingHeadingFont,
  imageStyle,
  autosizeImage,
}: MarkdownLook): MarkdownRules {
  const styles = useStyleSheet(styleSheet)
  // Without an override the body font follows the screen breakpoint: BodyM on `s`, BodyL on the
  // others.
  const font = overridingBodyFont ?? getBaseFont()
  // Makes the rule for one heading level. The caller's heading font wins over the level's own, but
  // the level's offset stays.
  const heading =
    (levelFont: OldFontName, style?: TypographyProps['style']): Rule =>
    (_, children) =>
      restyle(children, {font: overridingHeadingFont ?? levelFont, color, style})
  // Serves `strong` and `em` alike, so the two look the same. It starts from the body font in use,
  // and BodyS thus turns into BodySSemiBold.
  const bold: Rule = (_, children) => restyle(children, {font: getBoldFont(font)})

  return {
    hardbreak: lineBreak,
    softbreak: lineBreak,
    heading1: heading('HeadingXL'),
    heading2: heading('HeadingL'),
    heading3: heading('HeadingM', styles.headingOffset),
    heading4: heading('HeadingS'),
    heading5: heading('HeadingXS'),
    hr: ({key}) => <Divider key={key} />,
    strong: bold,
    em: bold,
    // Passes no font or colour, so a struck text keeps those it already has.
    s: (_, children) => restyle(children, {style: styles.struck}),
    text,
    code_inline: text,
    code_block: text,
    // No element is put around the link; each piece of its text gets the role, the look and the
    // press handler instead.
    link: ({attributes}, children, _parents, _usual, open) =>
      restyle(children, {
        role: 'link',
        color: 'textSecondary',
        style: styles.link,
        // The address is passed on as it stands in the text, and without `open` a press does
        // nothing.
        onPress: () => open?.(attributes.href),
      }),
    // A link around a picture.
    blocklink: ({key, attributes}, children, _parents, _usual, open) => (
      <Pressable key={key} role="link" onPress={() => open?.(attributes.href)}>
        {children}
      </Pressable>
    ),
    image: ({key, attributes}) => (
      <MarkdownImage key={key} src={attributes.src} style={imageStyle} autosize={autosizeImage} />
    ),
    list_item: (item, children, parents, usual) => {
      // The list decides both the marker and the style of the content, whose key is made from its
      // type, as in `_VIEW_SAFE_bullet_list_content`. An item with no list among its parents draws
      // nothing.
      const list = parents.find(({type}) => type === 'bullet_list' || type === 'ordered_list')
      if (!list) return null
      return (
        <View key={item.key} style={usual._VIEW_SAFE_list_item}>
          <Typography font={font} color={color} style={styles.marker}>
            {listMarker(item, list)}
          </Typography>
          <View style={usual[`_VIEW_SAFE_${list.type}_content`]}>{children}</View>
        </View>
      )
    },
    // Sets the body font and colour that the inheriting texts inside pick up.
    textgroup: ({key}, children) => (
      <Typography key={key} font={font} color={color}>
        {children}
      </Typography>
    ),
    // Within a list item the bottom padding is left out, so that the items stay close together.
    paragraph: ({key}, children, parents) => (
      <View key={key} style={!parents.some(({type}) => type === 'list_item') && styles.paragraph}>
        {children}
      </View>
    ),
  }
}

const styleSheet = createStyleSheet(({theme}) => ({
  headingOffset: {paddingTop: theme.spaces[2], paddingBottom: 10},
  paragraph: {paddingBottom: theme.spaces[4]},
  marker: {marginRight: 6},
  struck: {textDecorationLine: 'line-through'},
  link: {textDecorationLine: 'underline'},
}))
