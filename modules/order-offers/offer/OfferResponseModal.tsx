/*
 * Shows the server's answer to a sent offer in a full-height sheet: its messages, a drawn picture
 * and a single button. Showing it and pressing the button are both reported with the same offer
 * and order ids. The button does not call the owner directly: it closes the sheet through its ref,
 * and the owner learns of it from the sheet's `onClosed`.
 */
import {useMount} from '@vandro/hooks'
import {useRef} from 'react'
import {View} from 'react-native'
import Svg, {Path} from 'react-native-svg'
import {
  BottomBar,
  Button,
  createStyleSheet,
  MicroBottomSheetAsModal,
  type MicroBottomSheetRef,
  Typography,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {OrderOffersAnalytics} from '../OrderOffersAnalytics'
import type {OfferAnswer} from './offerRecords'

interface Props {
  response: OfferAnswer
  orderId: string
  /**
   * Goes only into the report of the sheet being shown; the button's report leaves it out.
   */
  detailsJson: string
  onClose(): void
}

/** What the server says to a sent offer. */
export function OfferResponseModal({response, orderId, detailsJson, onClose}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const sheet = useRef<MicroBottomSheetRef>(null)
  const {mainMessage, additionalMessages, finishActionLabel, offerId} = response
  // Named as the reports' field so that both can use the shorthand. An answer without an id is
  // reported with an empty one.
  const order_offer_id = offerId ?? ''
  useMount(() =>
    OrderOffersAnalytics.OrderOfferResponseShow({
      order_offer_id,
      order_offer_details: detailsJson,
      order_id: orderId,
    }),
  )

  function finish() {
    OrderOffersAnalytics.OrderOfferResponseButtonClick({
      button: finishActionLabel ?? '',
      order_offer_id,
      order_id: orderId,
    })
    // Calling `onClose` here instead would tell the owner before the sheet has closed.
    sheet.current?.close()
  }

  return (
    <MicroBottomSheetAsModal
      ref={sheet}
      isVisible
      type="fullHeight"
      testID="offer_response"
      onClosed={onClose}
    >
      <View style={styles.texts}>
        <Typography font="HeadingM">{mainMessage}</Typography>
        {additionalMessages?.map(text => (
          <Typography key={text} font="BodyL" color="g450">
            {text}
          </Typography>
        ))}
      </View>
      <View style={styles.picture}>
        <Svg
          width={116}
          height={128}
          viewBox="0 0 116 128"
          fill="none"
          stroke={colors.g500}
          strokeWidth={4}
          strokeLinecap="round"
          strokeLinejoin="round"
        >
          <Path d="M58 112H18a12 12 0 0 1-12-12V16A12 12 0 0 1 18 4h46l26 26v34M64 4v18a8 8 0 0 0 8 8h18M24 48h46M24 64h38M24 80h24" />
          <Path d="M88 76a24 24 0 1 0 0 48 24 24 0 0 0 0-48ZM77 100l8 8 14-15" />
        </Svg>
      </View>
      <BottomBar useDivider={false}>
        <Button variant="primaryDark" onPress={finish}>
          {finishActionLabel}
        </Button>
      </BottomBar>
    </MicroBottomSheetAsModal>
  )
}

/**
 * The picture takes the height left between the texts and the bar, which keeps the button at the
 * bottom however short the messages are.
 */
const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  texts: {gap: spaces[4], paddingHorizontal: grids.containerHorizontalContent},
  picture: {flex: 1, alignItems: 'center', justifyContent: 'center'},
}))
