import type {PropsWithChildren} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {PAYMENT_METHODS_FORM_BORDER_RADIUS} from '~/modules/payment'
import {useStyleSheet} from '~/shared/ui/uikit'
import {KeyboardAvoidingView, keyboardProps} from '~/shared/ui/uikit-rke'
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
}

/** The cards of the bid form, or their placeholders, and under them the children. */
export function Content({form, isLoading, onPressBanner, children}: Props) {
  const shared = useStyleSheet(orderBidStyleSheet)
  const {order, bidSlide, state, scroll} = form
  return (
    <KeyboardAvoidingView {...keyboardProps}>
      {isLoading ? (
        <SkeletonLoader />
      ) : (
        <ScrollView
          ref={scroll.scrollRef}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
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
      )}
      {children}
    </KeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({
  content: {paddingBottom: PAYMENT_METHODS_FORM_BORDER_RADIUS},
})
