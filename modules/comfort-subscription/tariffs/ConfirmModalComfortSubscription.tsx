/*
 * Asks for the final confirmation of a paid tariff, with its price or its list of changes, and
 * with the consents. The consent state belongs to the payment form and comes in as a prop, so the
 * ticks made here are the ones that the form checks. When a check leaves errors, the sheet scrolls
 * to the consents. Both buttons report the press and then hand over to the payment module's submit
 * or to the sheet's close.
 */
import {useMount} from '@vandro/hooks'
import {useEffect, useRef} from 'react'
import {type ScrollView, StyleSheet, View} from 'react-native'
import type {ComfortTariff} from '~/entities/ke-profile-entity'
import type {ConfirmationProps} from '~/modules/payment'
import {Button, Divider, MicroBottomSheetAsModal, TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon16PercentSolid} from '~/shared/ui/uikit/icons'
import {ScrollingSheetBody, useSheetHeightLimits} from '~/shared/ui/uikit-rke'
import {offerScreenEvents} from '../comfortAnalytics'
import {ConsentRows} from '../sheets/disclaimers'
import type {Consents} from '../sheets/useDisclaimerCheckboxes'
import {IconItems} from './IconItems'
import {FormerPrice} from './priceParts'
import {plainPrice} from './tariffRules'

const WIDGET = 'ConfirmModalComfortSubscription'

interface Props extends ConfirmationProps {
  tariff: ComfortTariff
  consents: Consents
  /** A change names neither the tariff nor its price, and heads the list of what it gives. */
  isChange: boolean
}

/** The last question before a paid tariff is bought. */
export function ConfirmModalComfortSubscription({tariff, consents, isChange, sheet, submit}: Props) {
  const {price, modalInfo} = tariff
  const priceText = plainPrice(price.value, price)
  const heightLimits = useSheetHeightLimits()
  useMount(() => offerScreenEvents.shown(WIDGET, {widget_state: isChange ? '' : priceText}))

  const scroll = useRef<ScrollView>(null)
  // A ref, as the offset is needed only at the moment of scrolling and a new layout should not
  // cause a render.
  const consentsTop = useRef(0)
  const {errorDisclaimers} = consents
  // The dependency is the array itself, and a failed check sets a new one. A second press on the
  // buy button with the same consents missing therefore scrolls again. An emptied list does not
  // scroll.
  useEffect(() => {
    if (errorDisclaimers.length > 0) scroll.current?.scrollTo({y: consentsTop.current, animated: true})
  }, [errorDisclaimers])

  // Counts presses, not purchases. The consents are not looked at here: the payment form gives
  // that check to PayForm as checkBuyAvailable.
  function buy() {
    offerScreenEvents.interacted(WIDGET, {interaction_type: 'buy'})
    submit()
  }

  function close() {
    offerScreenEvents.interacted(WIDGET, {interaction_type: 'close'})
    sheet.close()
  }

  // The sheet's own props are spread first, so the type, height limits and test id set here win
  // over them. The buy button takes the server's text only for a change; if that is absent or
  // empty, and for a first purchase, it names the price: 9900 with "₽" reads "Купить за 9900 ₽".
  return (
    <MicroBottomSheetAsModal
      {...sheet.props}
      type="contentHeight"
      contentContainerStyle={heightLimits}
      testID="comfort_pay_confirm_sheet"
    >
      <ScrollingSheetBody
        scrollRef={scroll}
        buttons={[
          <Button key="buy" variant="primaryDark" onPress={buy}>
            {(isChange && modalInfo?.buttons?.[0]?.text) || `Купить за ${priceText}`}
          </Button>,
          <Button key="close" variant="secondary" onPress={close}>
            Закрыть
          </Button>,
        ]}
      >
        <Typography font="HeadingM">{modalInfo?.title}</Typography>
        {!!modalInfo?.description && (
          <>
            <View style={styles.line}>
              {!!price.discount && <Icon16PercentSolid color={TOKENS.colors.success500} />}
              <Typography font="BodyL" style={styles.wide}>
                {modalInfo.description}
              </Typography>
            </View>
            <Divider />
          </>
        )}
        {!isChange && <Product tariff={tariff} />}
        {isChange && !!modalInfo?.itemsHeader && (
          <Typography font="BodyLSemiBold">{modalInfo.itemsHeader}</Typography>
        )}
        <IconItems items={modalInfo?.items} />
        <View
          style={styles.consents}
          onLayout={({nativeEvent}) => {
            // This offset is counted from the parent view. Wrapping the consents in one more
            // container would change it, and the scroll would miss them.
            consentsTop.current = nativeEvent.layout.y
          }}
        >
          <ConsentRows consents={consents} />
        </View>
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}

/**
 * Left out for a change. The former price appears only when it is neither null nor zero, and the
 * unit is pushed to the right edge by its automatic margin.
 */
function Product({tariff: {title, price}}: Pick<Props, 'tariff'>) {
  return (
    <View>
      {!!title && <Typography font="BodyLSemiBold">{title}</Typography>}
      <View style={styles.line}>
        <Typography font="BodyXLSemiBold">{plainPrice(price.value, price)}</Typography>
        {!!price.valueWithoutDiscount && (
          <FormerPrice font="BodyL">{plainPrice(price.valueWithoutDiscount, price)}</FormerPrice>
        )}
        <Typography font="BodyMCompact" color="g450" style={styles.end}>
          {price.unit}
        </Typography>
      </View>
    </View>
  )
}

const spaces = TOKENS.spaces.m

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: spaces[2]},
  wide: {flex: 1},
  end: {marginLeft: 'auto'},
  consents: {gap: spaces[3]},
})
