/*
 * Draws rich text from a list of parts, and numbered lists built on the same text. `Text` sets
 * alignment, margin and test id for the whole, while `TextPart` turns a part into an icon, a link
 * or a styled run inside it. Links open through the form context; presses on the other parts go to
 * the `onPress` passed from above.
 */
import {logger} from '@vandro/ke-logger'
import {useEffect} from 'react'
import {Text as Inline, StyleSheet, View} from 'react-native'
import {SvgUri} from 'react-native-svg'
import {Picture} from '~/platform/picture'
import {TOKENS, Typography, type TypographyFont} from '~/shared/ui/uikit'
import {type ElementProps, useKeForm} from '../../body/formContext'
import {FORMS_TAGS} from '../../failures'
import {TEXT_TITLE_WRAPPER_LOCATOR, TEXT_WRAPPER_LOCATOR} from '../../locators'
import type {CompoundText} from '../../protocol/elementRecords'
import {mapElementColor, mapEnumAlignToTextAlign} from '../../protocol/enumMappers'

/**
 * A variant that isn't listed falls back to `BodyL`. `BODY_ITALIC` and `BODY_UNDERLINE` do so too,
 * and get their look from a style instead of a font.
 */
const FONTS: Partial<Record<string, TypographyFont>> = {
  TITLE: 'HeadingM',
  HEADER: 'HeadingM',
  HEADLINE: 'HeadingS',
  BODY_BOLD_SMALL: 'HeadingXXS',
  BODY_SMALL: 'BodyM',
  CAPTION: 'BodyS',
  LARGE: 'HeadingXL',
  BODY_BOLD: 'BodyLSemiBold',
}

export function Text({element: {parts, align}, withMargin = true, onPress}: ElementProps<'Text'>) {
  // One text part with the `TITLE` variant makes the whole a title, which has another test id and
  // no top margin even when `withMargin` is true.
  const isTitle = parts?.some(({type, variant}) => type === 'TEXT' && variant === 'TITLE')
  return (
    <Inline
      testID={isTitle ? TEXT_TITLE_WRAPPER_LOCATOR : TEXT_WRAPPER_LOCATOR}
      style={[withMargin && !isTitle && styles.spaced, {textAlign: mapEnumAlignToTextAlign(align)}]}
    >
      {parts?.map((part, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts of one text, which may repeat
        <TextPart key={index} part={part} onPress={onPress} />
      ))}
    </Inline>
  )
}

function TextPart({part, onPress}: {part: CompoundText; onPress?: () => void}) {
  const {openLink} = useKeForm()
  const {type, text, variant, color, href, webViewTitle, src} = part

  if (type === 'ICON' && src) {
    // The record may hold null, which is turned into undefined for the style. Wrapper and picture
    // share the size.
    const size = {width: part.width ?? undefined, height: part.height ?? undefined}
    return (
      <Inline onPress={onPress}>
        <View style={size}>
          {src.endsWith('.svg') ? (
            <SvgUri uri={src} {...size} />
          ) : (
            <Picture source={{uri: src}} style={size} />
          )}
        </View>
      </Inline>
    )
  }
  // Unknown types draw nothing, and neither does an icon without `src`.
  if (type !== 'TEXT' && type !== 'LINK') return null

  // A link doesn't call the outer `onPress`, and without `href` its press does nothing. The page
  // title falls back to the link's text when `webViewTitle` is missing or empty.
  const isLink = type === 'LINK'
  return (
    <Typography
      role={isLink ? 'link' : undefined}
      font={FONTS[variant ?? ''] ?? 'BodyL'}
      color={mapElementColor(color)}
      style={[
        variant === 'BODY_ITALIC' && styles.italic,
        (isLink || variant === 'BODY_UNDERLINE') && styles.underlined,
      ]}
      onPress={isLink ? () => href && openLink(href, webViewTitle || text || '') : onPress}
    >
      {text}
    </Typography>
  )
}

/** An item that is no text leaves a gap in the numbering. */
export function OrderedList({element: {items}}: ElementProps<'OrderedList'>) {
  // As an effect, the warning is logged once for each new `items` array and not on every render.
  useEffect(() => {
    for (const {type} of items ?? []) {
      if (type !== 'Text')
        logger.warn({tags: FORMS_TAGS}, `Не могу отрендерить в OrderedList элемент типа ${type}`)
    }
  }, [items])

  // The number comes from the place in the full list: a text, a button and a text are shown as 1
  // and 3.
  return items?.map(
    (item, index) =>
      item.type === 'Text' && (
        // biome-ignore lint/suspicious/noArrayIndexKey: an item has nothing but its number
        <View key={index} style={styles.item}>
          <View style={styles.circle}>
            <Typography font="BodyS">{index + 1}</Typography>
          </View>
          <View style={styles.itemText}>
            <Text element={item} withMargin={false} />
          </View>
        </View>
      ),
  )
}

const styles = StyleSheet.create({
  spaced: {marginTop: 12},
  italic: {fontStyle: 'italic'},
  underlined: {textDecorationLine: 'underline'},
  item: {flexDirection: 'row', gap: 12, marginTop: 16},
  circle: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 1.5,
    borderColor: TOKENS.colors.g500,
  },
  itemText: {flex: 1},
})
