/*
 * Draws the read-only body of an offer's sheet: a header, the detail rows in the order the server
 * gave them, and a footer with the server's buttons. One scroll handler drives two dividers, the
 * header's and the footer's. Footer presses go to the shared action hook, which can call back to
 * open the explanation sheet rendered beside the scroll view. Whether that sheet is open is the
 * one piece of state held here directly.
 */
import {useMount} from '@vandro/hooks'
import {upperSnakeCaseToCamelCase} from '@vandro/utils'
import {Fragment, useState} from 'react'
import {View} from 'react-native'
import {
  createStyleSheet,
  Divider,
  MicroBottomSheetScrollView,
  Typography,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'
import {formatDetailValue} from '../displayTexts'
import {OrderOffersAnalytics} from '../OrderOffersAnalytics'
import {WarningMessageAlert} from '../WarningMessageAlert'
import {valuesOf, valuesTextOf} from './formValues'
import {OfferModalFooter} from './OfferModalFooter'
import {OfferModalHeader} from './OfferModalHeader'
import {OrderOfferHowItWorksModal} from './OrderOfferHowItWorksModal'
import type {OfferContentProps, OfferDetail} from './offerRecords'
import {useOfferModalFooterActions} from './useOfferModalFooterActions'
import {useScrollDividers} from './useScrollDividers'

/** The summary of an offer that has been sent. */
export function OfferModalView(props: OfferContentProps) {
  const styles = useStyleSheet(styleSheet)
  const {orderOfferEditForm, orderId, source} = props
  const {offer, statusBlock, title, subtitle, warningMessage, detailsBlocks, actions, actionsStyle} =
    orderOfferEditForm
  const [showsInfo, setShowsInfo] = useState(false)
  const {scrollHandler, showTopDivider, showBottomDivider} = useScrollDividers()
  // No `form` is passed, so a `CHANGE_DETAILS` press stops at `form?.validate()` and sends
  // nothing. The spread hands over the rest, including the `onClose` that the hook uses to let
  // this sheet slide away before it follows a link.
  const {handleFooterAction} = useOfferModalFooterActions({
    ...props,
    onShowInfoModal: () => setShowsInfo(true),
  })

  // Reported for the mount and not for later renders, so the details and status are those the
  // sheet opened with. A missing offer id or status title goes out as an empty string.
  useMount(() =>
    OrderOffersAnalytics.OrderOfferSummaryShow({
      from_page: source.toLowerCase(),
      order_offer_id: offer?.id ?? '',
      order_offer_details: valuesTextOf(valuesOf(orderOfferEditForm)),
      order_offer_status: statusBlock?.title ?? '',
      order_id: orderId,
    }),
  )

  return (
    <>
      <MicroBottomSheetScrollView onScroll={scrollHandler}>
        <OfferModalHeader statusBlock={statusBlock} title={title} showDivider={showTopDivider} />
        <View style={styles.content}>
          {!!subtitle && (
            <Typography font="BodyL" color="g450">
              {subtitle}
            </Typography>
          )}
          <WarningMessageAlert warningMessage={warningMessage} />
          {detailsBlocks?.map((block, index) => (
            <Fragment key={block.title ?? index}>
              {index > 0 && <Divider />}
              {block.details?.map(detail => (
                <DetailRow key={detail.key} detail={detail} />
              ))}
            </Fragment>
          ))}
        </View>
      </MicroBottomSheetScrollView>
      <OfferModalFooter
        actions={actions}
        orientation={actionsStyle}
        showDivider={showBottomDivider}
        onAction={handleFooterAction}
      />
      <OrderOfferHowItWorksModal
        orderId={orderId}
        fromPage={source.toLowerCase()}
        orderOfferId={offer?.id}
        visible={showsInfo}
        onClose={() => setShowsInfo(false)}
      />
    </>
  )
}

/**
 * The key is passed along with the value because the wording of a value can depend on which detail
 * it is. Without an icon name nothing is drawn in its place, so the texts start at the row's edge.
 */
function DetailRow({detail: {key, label, value, icon}}: {detail: OfferDetail}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  return (
    <View style={styles.row}>
      {!!icon?.name && <Icon name={upperSnakeCaseToCamelCase(icon.name)} size={24} color={colors.g400} />}
      <View style={styles.texts}>
        <Typography font="BodyS" color="g450">
          {label}
        </Typography>
        <Typography font="BodyL">{formatDetailValue(key, value)}</Typography>
      </View>
    </View>
  )
}

/**
 * `flex: 1` on the texts gives them the width left by the icon, so a long value wraps inside the
 * row.
 */
const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  content: {gap: spaces[4], paddingHorizontal: grids.containerHorizontalContent, paddingBottom: spaces[4]},
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[4]},
  texts: {flex: 1},
}))
