/*
 * Explains offers in a sheet whose texts come from a query and whose picture has a fixed CDN path.
 * The outer component mounts the inner one only while `visible` is set, so each opening starts
 * with fresh refs, state and reports. What the body shows depends first on whether there is data,
 * and only then on the state of the query. Closing ends in `onClosed`, where a ref tells the
 * button's press from any other way of closing.
 */
import {useMount} from '@vandro/hooks'
import {getCDNUrl, upperSnakeCaseToCamelCase} from '@vandro/utils'
import {tryOpenLink} from '@vandro/utils-rn'
import {useRef, useState} from 'react'
import {Pressable, View} from 'react-native'
import {
  BOTTOM_SHEET_BORDER_RADIUS,
  BottomBar,
  Button,
  createStyleSheet,
  getLayoutHeight,
  Image,
  MicroBottomSheetAsModal,
  type MicroBottomSheetRef,
  MicroBottomSheetScrollView,
  Typography,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {Icon, Icon24LinkExternal} from '~/shared/ui/uikit/icons'
import {useBottomSheetScrollDivider} from '~/shared/ui/uikit-rke'
import {OrderOffersAnalytics} from '../OrderOffersAnalytics'
import {useColorNamed} from '../useColorNamed'
import {useOrderOfferHowItWorksModalQuery} from './offer.generated'
import {SheetPlaceholder} from './SheetPlaceholder'

const PICTURE = 'kedesk/order_offer_how_it_works.jpg'

interface Props {
  orderId: string
  visible: boolean
  /** The sheet has closed. */
  onClose(): void
  fromPage?: string
  orderOfferId?: string
  /** The values of the offer's form, for the reports. */
  detailsJson?: string
}

/** Explains how offers work and how the money for them is held. */
export function OrderOfferHowItWorksModal({visible, ...props}: Props) {
  // Clearing `visible` removes the sheet at once, so the owner should do it in answer to
  // `onClose`, when the sheet has already closed.
  return visible ? <HowItWorksSheet {...props} /> : null
}

function HowItWorksSheet({
  orderId,
  onClose,
  fromPage,
  orderOfferId = '',
  detailsJson = '',
}: Omit<Props, 'visible'>) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const sheet = useRef<MicroBottomSheetRef>(null)
  // A ref, because `onClosed` has to see the press whichever render's function the sheet is
  // holding, and nothing on screen depends on it.
  const isClosedByButton = useRef(false)
  // The bar lies out of the flow and takes no room of its own. Its measured height becomes the
  // bottom padding of the sheet's content, which would otherwise end up behind the bar. It is 0
  // until the first layout.
  const [barHeight, setBarHeight] = useState(0)
  // The top divider is not drawn here. Its style is picked out so that the rest can be spread onto
  // the scroll view.
  const {topDividerStyle: _unused, bottomDividerStyle, ...scrolling} = useBottomSheetScrollDivider()
  const {data, isPending} = useOrderOfferHowItWorksModalQuery({})
  // A failed refetch leaves the earlier `data` in place, so the content stays. Only with no data
  // at all does `isPending` choose between the loader and the error text.
  const info = data?.orderOfferHowItWorksModal
  const offer = {order_id: orderId, order_offer_id: orderOfferId}

  useMount(() => {
    OrderOffersAnalytics.OrderOfferInfoShow({...offer, from_page: fromPage, order_offer_details: detailsJson})
  })

  function finish() {
    OrderOffersAnalytics.OrderOfferInfoButtonClick({button: 'complete_button', ...offer})
    // Must be set before `close()`, or the closing could be reported as one made without the
    // button.
    isClosedByButton.current = true
    sheet.current?.close()
  }

  function readMore() {
    OrderOffersAnalytics.OrderOfferInfoButtonClick({button: 'information_link', ...offer})
    // The sheet stays open under the link, so its closing is still reported separately later.
    tryOpenLink(info?.informationLink)
  }

  // One closing gives one event: `OrderOfferInfoButtonClick` from the button,
  // `OrderOfferInfoClose` otherwise. The owner is told in both cases.
  function onClosed() {
    if (!isClosedByButton.current)
      OrderOffersAnalytics.OrderOfferInfoClose({...offer, order_offer_details: detailsJson})
    onClose()
  }

  return (
    <MicroBottomSheetAsModal
      ref={sheet}
      isVisible
      transparentHandle
      type="fullHeight"
      testID="offer_info"
      contentContainerStyle={{paddingBottom: barHeight}}
      onClosed={onClosed}
    >
      {info ? (
        <MicroBottomSheetScrollView {...scrolling}>
          <View style={styles.frame}>
            <Image source={{uri: getCDNUrl(PICTURE)}} style={styles.picture} />
          </View>
          <View style={styles.content}>
            <Typography font="HeadingM">{info.title}</Typography>
            {info.infoBlocks?.map(({title, description, icon, iconBackground}) =>
              title && description && icon && iconBackground ? (
                <InfoBlock key={title} {...{title, description, iconBackground}} icon={icon.name} />
              ) : null,
            )}
            <Pressable role="link" style={styles.row} onPress={readMore}>
              <Typography font="BodyL" color="zelkoBrand" style={styles.fill}>
                {info.informationLinkText}
              </Typography>
              <Icon24LinkExternal color={colors.g450} />
            </Pressable>
          </View>
        </MicroBottomSheetScrollView>
      ) : (
        <SheetPlaceholder isLoading={isPending} />
      )}
      <BottomBar
        outOfFlow
        useDivider={!!info}
        dividerStyle={bottomDividerStyle}
        onLayout={event => setBarHeight(getLayoutHeight(event))}
      >
        <Button variant="primaryDark" onPress={finish}>
          Понятно
        </Button>
      </BottomBar>
    </MicroBottomSheetAsModal>
  )
}

/**
 * The caller skips blocks that lack a title, description, icon or background. The icon's name may
 * still be null, and then the coloured tile is left out while the texts stay.
 */
function InfoBlock({
  title,
  description,
  icon,
  iconBackground,
}: {
  title: string
  description: string
  icon?: string | null
  iconBackground: string
}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const backgroundColor = useColorNamed()(iconBackground)
  return (
    <View style={styles.row}>
      {!!icon && (
        <View style={[styles.tile, {backgroundColor}]}>
          <Icon name={upperSnakeCaseToCamelCase(icon)} size={24} color={colors.g100} />
        </View>
      )}
      <View style={styles.fill}>
        <Typography font="BodyLSemiBold">{title}</Typography>
        <Typography color="g450">{description}</Typography>
      </View>
    </View>
  )
}

/**
 * The picture's height follows from its width: 375 wide gives about 206, of which the frame shows
 * 204 and clips the rest along with the rounded corners.
 */
const styleSheet = createStyleSheet(({theme: {colors, grids, radii, spaces}}) => ({
  frame: {height: 204, borderRadius: BOTTOM_SHEET_BORDER_RADIUS, overflow: 'hidden'},
  picture: {width: '100%', aspectRatio: 1.82},
  content: {gap: spaces[5], padding: grids.containerHorizontalContent},
  row: {flexDirection: 'row', gap: spaces[4], backgroundColor: colors.g100},
  tile: {width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: radii.xs},
  fill: {flex: 1},
}))
