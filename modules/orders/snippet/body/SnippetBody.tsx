import {useAsTimePasses} from '@vandro/hooks'
import {shallowEqualObjects, upperFirst} from '@vandro/utils'
import {memo} from 'react'
import {useWindowDimensions, View, type ViewProps} from 'react-native'
import type {KeSearchSnippet} from '~/entities/ke-orders-entity'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon16Calendar} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'
import {PreviewGallery} from '../photos/PreviewGallery'
import {getOrderCardAccessibilityHint, getOrderCardAccessibilityLabel} from './accessibility'
import {DateLine} from './DateLine'
import {fadedWhen} from './fadedWhen'
import {Header} from './Header'
import {IconLine} from './IconLine'
import {Location} from './Location'
import {BOARD_ITEMS_MARGIN, CROSS_SELL_SNIPPET_SHARE, ORDER_SNIPPET_HORIZONTAL_PADDING} from './layout'
import {SnippetBadges} from './SnippetBadges'
import {StatusLine} from './StatusLine'

export const ORDER_SNIPPET_LOCATOR = 'order_snippet_view_'

export interface SnippetBodyProps extends Pick<ViewProps, 'testID' | 'onLayout'> {
  item: KeSearchSnippet
  onPress(): void
  /** The narrow card of a sideways strip, without photos and the fresh mark. */
  isCrossSellMode?: boolean
  /** How many lines the status may take. */
  mainInfoLines?: number
}

/** That the card was seen in its list changes nothing on it. Drawing it anew for that would double the cost of scrolling. */
export const isSameOnCard = (before?: KeSearchSnippet, after?: KeSearchSnippet) =>
  before === after ||
  shallowEqualObjects({...before, isSnippetViewed: true}, {...after, isSnippetViewed: true})

const isSameCard = ({item: before, ...a}: SnippetBodyProps, {item: after, ...b}: SnippetBodyProps) =>
  shallowEqualObjects(a, b) && isSameOnCard(before, after)

/** The card of an order, wherever orders are listed. */
export const SnippetBody = memo(function SnippetBody({
  item,
  onPress,
  isCrossSellMode = false,
  mainInfoLines = 1,
  ...viewProps
}: SnippetBodyProps) {
  const styles = useStyleSheet(styleSheet)
  const width = useWindowDimensions().width * CROSS_SELL_SNIPPET_SHARE
  const label = useAsTimePasses(() => getOrderCardAccessibilityLabel(item))
  const {description, images, geo, schedule, status, badges, isViewed} = item
  return (
    <View {...viewProps} style={isCrossSellMode ? [styles.narrowCard, {width}] : styles.card}>
      <NativeTouchable
        iosWithoutFeedback
        style={styles.content}
        testID={ORDER_SNIPPET_LOCATOR + item.id}
        accessibilityLabel={label}
        accessibilityHint={getOrderCardAccessibilityHint()}
        onPress={onPress}
      >
        <DateLine item={item} hasFreshMark={Boolean(item.isFresh && !isViewed && !isCrossSellMode)} />
        <View testID="description_view" style={fadedWhen(isViewed, styles.subject)}>
          <Header
            headerIcon={item.headerIcon}
            subject={item.title}
            price={item.price}
            secondPrice={item.secondPrice}
          />
          {!!description && (
            <Typography font="BodyMCompact" numberOfLines={3}>
              {description}
            </Typography>
          )}
          {!isCrossSellMode && !!images?.length && <PreviewGallery photos={images} />}
        </View>
        {!!(geo || schedule) && (
          <View testID="description_view" style={fadedWhen(isViewed, styles.terms)}>
            {geo && <Location location={geo} />}
            {!!schedule && (
              <IconLine icon={Icon16Calendar} testID="schedule_text_view">
                {upperFirst(schedule)}
              </IconLine>
            )}
          </View>
        )}
        {status && <StatusLine status={status} lines={mainInfoLines} />}
        {!!badges?.length && <SnippetBadges badges={badges} isViewed={isViewed} />}
      </NativeTouchable>
    </View>
  )
}, isSameCard)

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => {
  const panel = {backgroundColor: colors.g100, borderRadius: radii.l, overflow: 'hidden'} as const
  return {
    card: {...panel, marginBottom: BOARD_ITEMS_MARGIN},
    narrowCard: {...panel, flexGrow: 1},
    content: {
      flexGrow: 1,
      flexBasis: 'auto',
      paddingHorizontal: ORDER_SNIPPET_HORIZONTAL_PADDING,
      paddingVertical: spaces[4],
    },
    subject: {flexGrow: 1, gap: spaces[1]},
    terms: {marginTop: spaces[2], gap: spaces[1]},
  }
})
