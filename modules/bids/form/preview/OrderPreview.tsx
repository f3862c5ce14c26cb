import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {memo} from 'react'
import {Image, Pressable, View} from 'react-native'
import {PageSource} from '~/entities/ke-orders-entity'
import {createOrderSelector, type MetroLine} from '~/entities/order'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon16Distant, Icon16Home, Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {R} from '~/shared/ui/uikit-rke'
import {ClientMotivationBadges} from '../../client/ClientMotivationBadges'
import {type Preview, previewOf} from './previewOf'

/** A tap opens the order's card over the form, only to be read. */
export const OrderPreviewConnected = memo(function OrderPreviewConnected({orderId}: {orderId: string}) {
  const preview = previewOf(useAppSelector(createOrderSelector(orderId)))
  const openCard = () =>
    rkeNavigation.goTo(NAVIGATION.OrderDetails, {
      orderId,
      fromPage: PageSource.BID_FORM,
      shouldHideOrderActions: true,
      shouldReloadOrderOnFocus: false,
    })
  return <OrderPreview {...preview} onPress={openCard} />
})

function OrderPreview({
  title,
  subtitle,
  remoteText,
  metroLines,
  badges,
  onPress,
}: Preview & {onPress(): void}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Pressable testID="order_preview" style={styles.preview} onPress={onPress}>
      <Typography font="inherit" numberOfLines={1} style={styles.title}>
        {title}
      </Typography>
      {!!subtitle && <Line text={subtitle} />}
      {Boolean(remoteText || metroLines?.length) && (
        <MetroLineListView lines={metroLines} remoteText={remoteText} />
      )}
      {!!badges?.length && <ClientMotivationBadges badges={badges} />}
      <View style={styles.chevron}>
        <Icon24ChevronRight />
      </View>
    </Pressable>
  )
}

/** One row: a place that doesn't fit is left out, and not cut in the middle of its name. */
function MetroLineListView({lines, remoteText}: {lines: MetroLine[] | null; remoteText?: string}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.places}>
      {!!remoteText && (
        <View style={[styles.place, styles.remote]}>
          <Icon16Distant />
          <Line text={remoteText} />
        </View>
      )}
      {lines?.map(line => (
        <MetroLineView key={line.code ?? line.name} line={line} />
      ))}
    </View>
  )
}

function MetroLineView({line: {name, colors}}: {line: MetroLine}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.place}>
      {colors?.length ? <MetroLineColorView colors={colors} /> : <Icon16Home />}
      <Line text={name} />
    </View>
  )
}

function MetroLineColorView({colors}: {colors: string[]}) {
  const styles = useStyleSheet(styleSheet)
  const {icCircleFull8px, icCircleCutLeft8px} = R.images
  return (
    <View style={styles.chain}>
      {colors.map((color, index) => (
        <Image
          // biome-ignore lint/suspicious/noArrayIndexKey: two lines may have one colour.
          key={index}
          source={index ? icCircleCutLeft8px : icCircleFull8px}
          tintColor={`#${color}`}
          style={styles.circle}
        />
      ))}
    </View>
  )
}

function Line({text}: {text: string}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Typography font="inherit" numberOfLines={1} style={styles.text}>
      {text}
    </Typography>
  )
}

const styleSheet = createStyleSheet(({theme: {fonts, spaces}}) => ({
  preview: {gap: spaces[2], paddingRight: 24},
  title: fonts.headlineS,
  text: {...fonts.bodyM, flexShrink: 1},
  chevron: {position: 'absolute', top: 0, right: 0, width: 24},
  places: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces[4], maxHeight: 24, overflow: 'hidden'},
  place: {maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: spaces[1]},
  remote: {minHeight: 24, gap: spaces[2]},
  chain: {flexDirection: 'row'},
  circle: {width: 8, height: 8},
}))
