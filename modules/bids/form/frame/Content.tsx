import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {A11LABEL_BACK, useRkeNavigation} from '@vandro/rke-navigation'
import {appendProtocol} from '@vandro/utils'
import {IS_IOS} from '@vandro/utils-rn'
import type {PropsWithChildren} from 'react'
import {Pressable, ScrollView, TouchableOpacity, View} from 'react-native'
import {createOrderSelector} from '~/entities/order'
import {PAYMENT_METHODS_FORM_BORDER_RADIUS} from '~/modules/payment'
import {asBackArrow} from '~/platform/secondTap'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ArrowLeft} from '~/shared/ui/uikit/icons'
import {KeyboardAvoidingView, keyboardProps} from '~/shared/ui/uikit-rke'
import {ClientAvatar, OnlineStatusView} from '../../client/ClientNameRow'
import {orderBidStyleSheet} from '../../orderBidStyleSheet'
import type {BidForm} from '../BidForm'
import {FormElement} from '../FormElement'
import {OrderPreviewConnected} from '../preview/OrderPreview'
import {PromoteBidToggle} from './PromoteBidToggle'
import {SkeletonLoader} from './SkeletonLoader'

interface Props extends PropsWithChildren {
  form: BidForm
  isLoading: boolean
  onPressBanner(): void
  openClientShutter(): void
}

/** The frame of the bid form: whose order it is, the cards of the form, and under them the children. */
export function Content({form, isLoading, onPressBanner, openClientShutter, children}: Props) {
  const styles = useStyleSheet(styleSheet)
  const shared = useStyleSheet(orderBidStyleSheet)
  const {orderId, order, bidSlide, state, scroll} = form
  return (
    <View testID="bid_form" style={styles.frame}>
      <Header orderId={orderId} openClientShutter={openClientShutter} />
      {isLoading ? (
        <SkeletonLoader />
      ) : (
        <KeyboardAvoidingView {...keyboardProps} automaticOffset style={styles.body}>
          <ScrollView
            ref={scroll.scrollRef}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.formnContentContainer}
            onLayout={scroll.onScrollViewLayout}
          >
            <View ref={scroll.contentRef} collapsable={false}>
              {order && (
                <View style={shared.card}>
                  <OrderPreviewConnected orderId={order.id} />
                  {bidSlide?.promotionInfo && (
                    <PromoteBidToggle
                      {...bidSlide.promotionInfo}
                      orderId={order.id}
                      checkedAtom={state.isPromotedAtom}
                    />
                  )}
                </View>
              )}
              <View style={shared.column}>
                {bidSlide?.elements?.map((element, index) => (
                  <FormElement
                    // biome-ignore lint/suspicious/noArrayIndexKey: a slide may hold two elements of one name.
                    key={`${element.name}${index}`}
                    element={element}
                    form={form}
                    onPressBanner={onPressBanner}
                  />
                ))}
              </View>
            </View>
          </ScrollView>
          {children}
        </KeyboardAvoidingView>
      )}
    </View>
  )
}

function useOrderUserNavigationBarData(orderId: string) {
  const {klfio, klonline, avatars} = useAppSelector(createOrderSelector(orderId))?.full_view ?? {}
  const picture = avatars?.listing || avatars?.original
  return {name: klfio, onlineStatus: klonline, avatarImageUrl: picture && appendProtocol(picture)}
}

function Header({orderId, openClientShutter}: {orderId: string; openClientShutter(): void}) {
  const styles = useStyleSheet(styleSheet)
  const navigation = useRkeNavigation()
  const {name, onlineStatus, avatarImageUrl} = useOrderUserNavigationBarData(orderId)
  return (
    <View style={styles.header}>
      <TouchableOpacity
        ref={asBackArrow}
        accessibilityRole="button"
        testID="bid_form_back"
        accessibilityLabel={A11LABEL_BACK}
        style={styles.back}
        onPress={() => navigation.goBack()}
      >
        <Icon24ArrowLeft />
      </TouchableOpacity>
      <Pressable testID="bid_form_client" style={styles.client} onPress={openClientShutter}>
        <Typography font="inherit" numberOfLines={1} style={styles.name}>
          {name}
        </Typography>
        {onlineStatus && <OnlineStatusView onlineStatus={onlineStatus} style={styles.centred} />}
      </Pressable>
      <Pressable onPress={openClientShutter}>
        <ClientAvatar size="xs" name={name} uri={avatarImageUrl} />
      </Pressable>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, fonts, insets, spaces}}) => ({
  frame: {flex: 1, backgroundColor: colors.backgroundSecondary},
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 56,
    marginTop: insets.top,
    paddingHorizontal: spaces[4],
  },
  back: {width: 40, height: 40, justifyContent: 'center'},
  client: {flex: 1, ...(IS_IOS ? {paddingHorizontal: 62, paddingBottom: 4} : {paddingRight: 16})},
  name: {...fonts.titleL, textAlign: 'center'},
  centred: {textAlign: 'center'},
  body: {flex: 1},
  formnContentContainer: {paddingBottom: PAYMENT_METHODS_FORM_BORDER_RADIUS},
}))
