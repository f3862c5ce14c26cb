/*
 * Shows the server's info slide for an order and passes the chosen payment method on to the bid
 * form. The selectors take the slide and the bid offer from the store by order and bid type. The
 * slide's elements are drawn in their order by InfoElement, and NextStep below them offers either
 * a plain button or the payment form. Both end in goOn, which opens the bid form with the card,
 * the method type and the offer; nothing is paid or sent here.
 */
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {
  createHeaderOptions,
  NAVIGATION,
  NAVIGATION_BAR_THEME,
  openUrl,
  rkeNavigation,
  useRkeNavigation,
  useRkeRoute,
} from '@vandro/rke-navigation'
import {Fragment, useLayoutEffect} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {Notice} from '~/entities/notice'
import {
  type BidFormElement,
  BidType,
  createBidSlideSelector,
  createInfoSlideSelector,
  type InfoSlide,
  BidFormElementName as Name,
  PpkFormAnalytics,
} from '~/entities/order'
import {PaymentMethodTypes, PaymentType} from '~/entities/payment'
import {PaymentForm, stylesheet as paymentStyleSheet} from '~/modules/payment'
import {BottomBar, useStyleSheet} from '~/shared/ui/uikit'
import {Divider, GlobalStyles, NativeButton, R} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {CompoundView} from '~/shared/ui/uikit-rke/compound/CompoundView'
import {InfoText} from '../InfoText'

const DEFAULT_TITLE = 'Плата за контакт'

/**
 * Taken from the slide's button, where the method may be missing; goOn therefore has to work
 * without one.
 */
type ChosenMethod = NonNullable<InfoSlide['noPaymentNextButton']>['paymentMethod']

/** Explains what a contact costs, and leads to the bid form with the chosen way to pay. */
export function OrderPpkFormScreen() {
  const {orderId = '', bidType, title, analyticsExtraData} = useRkeRoute<'orderPpkForm'>().params
  const slide = useAppSelector(createInfoSlideSelector(orderId, bidType))
  // What is sent is the offer whose price stands here: one that has changed since is refused, and tells the new price.
  const cachedBidSlide = useAppSelector(createBidSlideSelector(orderId, bidType))
  // Has to run before the return below: hooks can't be skipped between renders, and the header
  // gets its title even while there is no slide.
  useHeader(title, slide)
  if (!slide) return null

  // Only a saved card passes its own id; any other method, or none, passes '0'. Without a method
  // the type stays undefined too, and a contact bid sent without one is then reported as paid from
  // the balance.
  function goOn(method?: ChosenMethod) {
    // Of the bid types that may open this screen, only PPK has its step reported.
    if (bidType === BidType.PPK) PpkFormAnalytics.ppkFormNextClick(orderId, analyticsExtraData)
    rkeNavigation.goTo(NAVIGATION.BidOrder, {
      orderId,
      bidType,
      formTitle: slide?.form_title,
      cardId: method?.type === PaymentMethodTypes.SAVED_CARD ? method.cardId : '0',
      paymentMethodType: method?.type,
      cachedBidSlide,
      analyticsExtraData,
    })
  }

  // The reports count one link only, and the server tells it apart by nothing but its title.
  function onLinkClick(linkTitle: string) {
    if (linkTitle === 'Статистика') PpkFormAnalytics.ppkFormDetailsClick(orderId, analyticsExtraData)
  }

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.elements}>
        {slide.elements?.map((element, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a slide may hold two elements of one name.
          <Fragment key={`${element.name}${index}`}>
            {index > 0 && <Divider style={styles.divider} />}
            <InfoElement element={element} onLinkClick={onLinkClick} />
          </Fragment>
        ))}
      </ScrollView>
      <NextStep slide={slide} orderId={orderId} onNext={goOn} />
    </View>
  )
}

/**
 * The header's title comes from the route, while the page behind the question mark is titled by
 * the slide's form_title; both fall back on the same default. Without an infoLink no press handler
 * is given, and the mark doesn't show.
 */
function useHeader(title: string | undefined, slide?: InfoSlide) {
  const navigation = useRkeNavigation()
  const {infoLink, form_title} = slide ?? {}
  // A layout effect sets the header before the screen is painted. It depends on the two strings
  // and not on the slide, so a new slide object with the same texts doesn't set the header again.
  useLayoutEffect(() => {
    navigation.setOptions(
      createHeaderOptions({
        title: title || DEFAULT_TITLE,
        titleStyle: {color: COLORS.g500},
        backgroundColor: COLORS.g100,
        backTheme: NAVIGATION_BAR_THEME.LIGHT_GREY,
        infoIcon: R.images.questionInCircle,
        onInfoPress: infoLink ? () => void openUrl(infoLink, form_title || DEFAULT_TITLE, true) : undefined,
      }),
    )
  }, [navigation, title, infoLink, form_title])
}

/**
 * Elements are told apart by name, and a name not handled here draws nothing instead of failing.
 */
function InfoElement({element, onLinkClick}: {element: BidFormElement; onLinkClick(title: string): void}) {
  switch (element.name) {
    case Name.INFO_BLOCK:
      return <Notice message={element.text} style={styles.notice} />
    case Name.INFO_TEXT:
      return <InfoText label={element.title} paragraphs={element.paragraphs} style={styles.text} />
    case Name.COMPOUND:
      return <CompoundView block={element.block} onLinkClick={onLinkClick} />
    default:
      return null
  }
}

/**
 * The slide carries a key of PaymentType, not its value. The check is made at run time because the
 * server may name a type that this enum lacks, and it lets the lookup PaymentType[paymentType]
 * compile.
 */
const isPaymentTypeName = (name = ''): name is keyof typeof PaymentType => name in PaymentType

/**
 * Gives one of three outcomes: the slide's own button, the payment form, or nothing.
 */
function NextStep({
  slide,
  orderId,
  onNext,
}: {
  slide: InfoSlide
  orderId: string
  onNext(method?: ChosenMethod): void
}) {
  const {paymentSectionContainer} = useStyleSheet(paymentStyleSheet)
  const {noPaymentNextButton: button, paymentType, price = 0, currency = ''} = slide
  // The button wins even where the slide names a payment type as well. It hands on the method that
  // the server attached to it, if there is one.
  if (button) {
    return (
      <BottomBar useDivider={false} style={[paymentSectionContainer, GlobalStyles.commonShadow]}>
        <NativeButton bold text={button.buttonText} onPress={() => onNext(button.paymentMethod)} />
      </BottomBar>
    )
  }
  // With neither a button nor a known payment type there is no way on from this screen. The
  // payment form only picks a method here: its onSubmit just opens the next screen, so isLoading
  // is fixed at false.
  if (!isPaymentTypeName(paymentType)) return null
  return (
    <PaymentForm
      paymentType={PaymentType[paymentType]}
      price={price}
      currency={currency}
      orderId={orderId}
      buttonText="Дальше"
      isLoading={false}
      onSubmit={method => onNext(method)}
    />
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, justifyContent: 'space-between'},
  elements: {padding: 16},
  divider: {width: 'auto', marginHorizontal: 8},
  notice: {marginBottom: 16},
  text: {marginVertical: 32},
})
