import {atom, useAtomValue} from 'jotai'
import {useMemo} from 'react'
import {View} from 'react-native'
import {isBidTypeUtochn} from '~/entities/order'
import {PAYMENT_METHODS_FORM_BORDER_RADIUS, PaymentForm} from '~/modules/payment'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {ActionsBar, Text} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import type {BidForm} from '../BidForm'
import {draftOf, faultOf} from '../bidDraft'
import type {SubmitBid} from '../useSubmitBid'
import {payPanelOf} from './payPanelOf'

const DEFAULT_LABEL = 'Откликнуться'

/**
 * The pay panel, or a plain button. It is grey while the form is invalid, and a press then shows why. Out of sight while
 * the bid is on its way.
 */
export function SubmitArea({
  form,
  isBidding,
  onSubmit,
}: {
  form: BidForm
  isBidding: boolean
  onSubmit: SubmitBid
}) {
  const styles = useStyleSheet(styleSheet)
  const {label, shortLabel, crossLabel, description, backgroundColor} = form.bidSlide?.buttons?.zayavka ?? {}
  const color = useIsInvalid(form) ? COLORS.g300 : backgroundColor
  const buttonStyle = color ? {backgroundColor: color} : undefined
  const panel = payPanelOf(form)

  if (panel) {
    return (
      <PaymentForm
        {...panel}
        orderId={form.orderId}
        description={description}
        buttonText={shortLabel || label || DEFAULT_LABEL}
        buttonStyle={buttonStyle}
        onSubmit={onSubmit}
        shadowSides={{top: true}}
        style={styles.paymentForm}
        // Not taken away: it would load its methods when it comes back, and that fails where the bid has just failed.
        containerStyle={[styles.paymentMethodsFormContainer, isBidding && styles.outOfSight]}
      />
    )
  }

  if (isBidding) return null
  const crossed = !!label && !!crossLabel && (
    <View style={styles.labels}>
      <Text bold numberOfLines={1} textColor="white">
        {label}
      </Text>
      <View>
        <Text numberOfLines={1} textColor="white">
          {crossLabel}
        </Text>
        <LineThroughText />
      </View>
    </View>
  )
  return (
    <View style={styles.submitFormContainer}>
      {!!description && (
        <Text small13 style={styles.actionBarDescription}>
          {description}
        </Text>
      )}
      <ActionsBar
        wrapperStyles={styles.bar}
        acceptConfig={{
          title: label || DEFAULT_LABEL,
          onClick: () => onSubmit(),
          style: buttonStyle,
          children: crossed || undefined,
        }}
      />
    </View>
  )
}

/** Redraws only when the answer changes, and not with each letter. */
function useIsInvalid({state, bidSlide, bidType, maxBidTextLength}: BidForm) {
  const faultAtom = useMemo(
    () =>
      atom(
        get =>
          !!faultOf(
            draftOf(bidSlide, get(state.editsAtom), isBidTypeUtochn(bidType)),
            bidSlide,
            maxBidTextLength,
          ),
      ),
    [state, bidSlide, bidType, maxBidTextLength],
  )
  return useAtomValue(faultAtom)
}

const LineThroughText = () => <View style={useStyleSheet(styleSheet).strike} />

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  paymentForm: {paddingBottom: spaces[3]},
  paymentMethodsFormContainer: {marginTop: -PAYMENT_METHODS_FORM_BORDER_RADIUS},
  outOfSight: {display: 'none'},
  submitFormContainer: {
    zIndex: 2,
    paddingTop: spaces[4],
    borderTopWidth: 1,
    borderTopColor: COLORS.g200,
    backgroundColor: COLORS.g100,
    shadowOpacity: 0.2,
    shadowRadius: 4,
    elevation: 4,
  },
  actionBarDescription: {marginBottom: 12, marginHorizontal: spaces[4], textAlign: 'center'},
  bar: {marginTop: 0},
  labels: {flexDirection: 'row', justifyContent: 'center', gap: spaces[2]},
  strike: {
    position: 'absolute',
    top: '50%',
    width: '100%',
    height: 2,
    borderRadius: 1,
    backgroundColor: COLORS.g100,
  },
}))
