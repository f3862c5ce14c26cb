import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useAtomValue} from 'jotai'
import {minBalanceUnitAtom, profileCurrencyAtom} from '~/entities/ke-profile-entity'
import {PaymentType} from '~/entities/payment'
import {PaymentForm, type PaymentFormProps} from '~/modules/payment'
import {amountStringToNumber} from './amounts'
import type {TopUp} from './createTopUp'

type Props = {topUp: TopUp} & Pick<
  PaymentFormProps,
  'ref' | 'orderId' | 'style' | 'containerStyle' | 'shadowSides'
>

/** The pay panel under the amount form. */
export function TopUpPanel({topUp, ...panel}: Props) {
  const dispatch = useAppDispatch()
  // A proposed amount may have kopecks even where top-ups are in whole roubles: the screen cuts them off, the sheet
  // takes them along.
  const isWhole = useAtomValue(minBalanceUnitAtom) >= 1 && !topUp.isSheet
  return (
    <PaymentForm
      {...panel}
      paymentType={PaymentType.BALANCE}
      price={amountStringToNumber(useAtomValue(topUp.amountAtom), isWhole)}
      currency={useAtomValue(profileCurrencyAtom)}
      isLoading={useAtomValue(topUp.isCheckingPaymentStatusAtom)}
      buttonText="Пополнить баланс"
      validate={() => dispatch(topUp.validate())}
      onSubmit={(method, extra) => dispatch(topUp.pay(method, extra))}
    />
  )
}
