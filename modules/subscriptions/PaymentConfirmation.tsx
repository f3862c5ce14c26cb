/*
 * Asks for a last confirmation in a bottom sheet that names the product and its period and makes
 * room for the caller's own content. The caller owns both the sheet and the purchase: the buttons
 * only call submit or close the sheet.
 */
import {NBSP} from '@vandro/utils/characters'
import type {PropsWithChildren} from 'react'
import type {ConfirmationProps} from '~/modules/payment'
import {Button, MicroBottomSheetAsModal, Typography} from '~/shared/ui/uikit'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {Row} from './pageParts'

interface Props extends ConfirmationProps, PropsWithChildren {
  product: string
  period?: string | null
  /**
   * Null, undefined and an empty string all give way to the default label.
   */
  buyButtonLabel?: string | null
  openInfoPage(): void
}

/** The last question before premium access or auto-selection is bought. */
export function PaymentConfirmation({
  sheet,
  submit,
  product,
  period,
  buyButtonLabel,
  openInfoPage,
  children,
}: Props) {
  // The sheet is a modal, so it is put away as well when the information page opens.
  function openConditions() {
    openInfoPage()
    sheet.hide()
  }

  // Buying calls submit alone, so putting the sheet away afterwards is up to whoever supplies it.
  // The no-break space holds the preposition on one line with the link that follows.
  return (
    <MicroBottomSheetAsModal {...sheet.props} type="contentHeight" testID="payment_confirmation">
      <ScrollingSheetBody
        buttons={[
          <Button key="buy" variant="primaryDark" onPress={submit}>
            {buyButtonLabel || 'Купить'}
          </Button>,
          <Button key="cancel" variant="secondary" onPress={sheet.close}>
            Отменить
          </Button>,
        ]}
      >
        <Typography font="HeadingM">Подтвердите оплату</Typography>
        <Row>
          <Typography font="BodyLSemiBold">{product}</Typography>
          <Typography font="BodyLSemiBold">{period}</Typography>
        </Row>
        {children}
        <Typography font="BodyS" color="g450">
          {`Нажимая на кнопку, вы соглашаетесь с${NBSP}`}
          <Typography font="BodyS" color="blue500" onPress={openConditions}>
            условиями
          </Typography>
        </Typography>
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}
