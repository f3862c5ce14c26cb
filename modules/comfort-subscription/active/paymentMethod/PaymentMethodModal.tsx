/*
 * Lets the specialist pick what pays the renewals from the list of methods. A tap only marks a
 * row; nothing is sent until the save button is pressed. That press then takes one of several
 * ways: close with nothing changed, hand a method that needs binding to the parent, or save the
 * choice and close. The outcome of a saving is told by a toast, since the sheet is gone by then.
 */
import {useInvokeOnce, useMount} from '@vandro/hooks'
import {useRef, useState} from 'react'
import {Pressable, View} from 'react-native'
import type {PaymentMethodRecord} from '~/entities/payment'
import {LoadFailure} from '~/shared/errors'
import {
  Button,
  createStyleSheet,
  MicroBottomSheetAsModal,
  type MicroBottomSheetRef,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24Check} from '~/shared/ui/uikit/icons'
import {ScrollingSheetBody, useSheetHeightLimits} from '~/shared/ui/uikit-rke'
import {showSavingFailure} from '../../comfortActions'
import {activeScreenEvents} from '../../comfortAnalytics'
import {MethodPicture} from './MethodPicture'
import {comparePaymentMethods, isSavedMethod, needsBinding, renewalOf} from './renewalMethods'
import {saveRenewal, useRenewalMethods} from './renewalRequests'

const WIDGET = 'ZelkoComfortPaymentMethodModal'

interface Props {
  /**
   * Undefined until the methods have loaded, or when none of them matches the renewal. No row is
   * marked then before the first tap.
   */
  activeMethod?: PaymentMethodRecord
  /** The specialist has chosen a card or an account that must be bound first. */
  onNewMethod(method: PaymentMethodRecord): void
  onClosed(): void
}

export function PaymentMethodModal({activeMethod, onNewMethod, onClosed}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {maxHeight} = useSheetHeightLimits()
  const sheet = useRef<MicroBottomSheetRef>(null)
  // The card has them too. But when they failed to load for it, reading them here asks again.
  const {data: paymentMethods, isError, refetch} = useRenewalMethods()
  const [tapped, setTapped] = useState<PaymentMethodRecord>()
  // A tap outweighs the current method. As activeMethod isn't copied into state, the mark still
  // appears when it arrives after the sheet has opened.
  const selected = tapped ?? activeMethod
  const save = useInvokeOnce(saveRenewal)
  useMount(() => activeScreenEvents.shown(WIDGET, {widget_state: 'Способ оплаты'}))

  function onSavePress() {
    activeScreenEvents.interacted(WIDGET, {interaction_type: 'save'})
    // No choice, or the method that pays already: there is nothing to send.
    if (!selected || comparePaymentMethods(selected, activeMethod)) return sheet.current?.close()
    // Has to come before renewalOf, which gives nothing for these types: the press would then have
    // no effect. The sheet isn't closed here, because the parent removes it in onNewMethod.
    if (needsBinding(selected)) return onNewMethod(selected)
    // A saved card or account without its id gives nothing here either. It gets a failure toast,
    // and the sheet stays open for another choice.
    const renewal = renewalOf(selected)
    // A method whose type can't pay renewals leaves the sheet as it is.
    if (renewal) {
      // Closes without waiting for the server; saveRenewal reports a refusal or an error later.
      sheet.current?.close()
      save(renewal)
    } else if (isSavedMethod(selected)) showSavingFailure()
  }

  return (
    <MicroBottomSheetAsModal
      ref={sheet}
      isVisible
      type="contentHeight"
      contentContainerStyle={{maxHeight}}
      testID="renewal_methods_sheet"
      onClosed={onClosed}
    >
      <ScrollingSheetBody
        buttons={
          <Button variant="primaryDark" onPress={onSavePress}>
            Сохранить
          </Button>
        }
      >
        {!paymentMethods && isError && <LoadFailure reload={() => void refetch()} />}
        <View>
          {paymentMethods?.map(method => {
            // Compared by type and id or name, not by reference: tapped may be a record from an
            // earlier load of the list.
            const isSelected = comparePaymentMethods(method, selected)
            return (
              <Pressable
                key={`${method.type} ${method.cardId ?? method.savedPaymentId} ${method.displayName}`}
                role="radio"
                aria-checked={isSelected}
                style={[styles.row, isSelected && styles.selected]}
                onPress={() => setTapped(method)}
              >
                <MethodPicture method={method} />
                <Typography font="BodyL" style={styles.name}>
                  {method.displayName}
                </Typography>
                {isSelected && <Icon24Check />}
              </Pressable>
            )
          })}
        </View>
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spaces[3],
    padding: spaces[4],
    borderRadius: radii.m,
  },
  selected: {backgroundColor: colors.g200},
  name: {flex: 1},
}))
