/*
 * Shows which method pays the renewals and runs the two sheets that change it. The renewal kept by
 * the server is matched against the loaded methods to find the current one. A press opens the
 * list; a method that must be bound first comes back through askToBind and moves the specialist on
 * to the confirming sheet. Whether the list is open lives in a shared atom, while the method to
 * bind is local state.
 */
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {useAtom} from 'jotai'
import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import type {PaymentMethodRecord} from '~/entities/payment'
import {Typography} from '~/shared/ui/uikit'
import {Icon24AlertTriangleColorful} from '~/shared/ui/uikit/icons'
import {activeScreenEvents} from '../../comfortAnalytics'
import {CardButton} from '../Card'
import {ConfirmNewCardModal} from './ConfirmNewCardModal'
import {MethodPicture} from './MethodPicture'
import {PaymentMethodModal} from './PaymentMethodModal'
import {findCurrentMethod, getMethodLabel, isChoiceMissing, type Renewal} from './renewalMethods'
import {useRenewalMethods} from './renewalRequests'

/** A notice opens the sheet too. */
export const isPaymentMethodModalVisible = accountAtom(false)

/** The card that says what pays the renewals, and the sheets that change it. */
export function PaymentMethod(renewal: Renewal) {
  // While the list is loading or has failed to load, there is no current method, and the card
  // shows its title without a label.
  const current = findCurrentMethod(useRenewalMethods().data ?? [], renewal)
  // Worked out from the renewal alone, so the warning doesn't wait for the list. It can't appear
  // beside a label: without a paymentId no card or account matches.
  const isMissing = isChoiceMissing(renewal)
  const [isChoosing, setIsChoosing] = useAtom(isPaymentMethodModalVisible)
  const [methodToBind, setMethodToBind] = useState<PaymentMethodRecord>()
  // The atom outlives this component. Without the reset, leaving with the list open would show it
  // again at the next mount.
  useEffect(() => () => setIsChoosing(false), [setIsChoosing])

  function open() {
    setIsChoosing(true)
    activeScreenEvents.interacted('PaymentMethod')
  }

  // The list is dropped first, so that the two sheets don't stand over each other.
  function askToBind(method: PaymentMethodRecord) {
    setIsChoosing(false)
    setMethodToBind(method)
  }

  return (
    <>
      <CardButton testID="renewal_method" onPress={open}>
        <View style={styles.picture}>
          {isMissing ? <Icon24AlertTriangleColorful /> : current && <MethodPicture method={current} />}
        </View>
        <View style={styles.texts}>
          <Typography font="HeadingXS">Способ оплаты</Typography>
          {current && (
            <Typography font="BodyS" color="g450">
              {getMethodLabel(current)}
            </Typography>
          )}
          {isMissing && (
            <Typography font="BodyS" color="error500">
              Выберите способ оплаты
            </Typography>
          )}
        </View>
        <Typography font="BodyMSemiBold" color="g450">
          Изменить
        </Typography>
      </CardButton>
      {isChoosing && (
        <PaymentMethodModal
          activeMethod={current}
          onNewMethod={askToBind}
          onClosed={() => setIsChoosing(false)}
        />
      )}
      {methodToBind && (
        <ConfirmNewCardModal method={methodToBind} onClosed={() => setMethodToBind(undefined)} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  picture: {width: 40, height: 40, alignItems: 'center', justifyContent: 'center'},
  texts: {flex: 1},
})
