/*
 * Lists the saved methods and leads the user through removing one. The way runs from the card's
 * header to the editing sheet, and from a row there to the confirmation, which holds the chosen
 * method in `doomed`. Once the removal is over, well or badly, the list is fetched again and the
 * owner is told through `onRemoved`, unless the account has changed meanwhile. The confirmation
 * then slides away and is unmounted.
 */
import {useWriteOnce} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {useRef, useState} from 'react'
import {
  BottomBar,
  Button,
  ButtonsGroup,
  MicroBottomSheetAsModal,
  type MicroBottomSheetRef,
  type ModalSheet,
  Typography,
  useModalSheet,
} from '~/shared/ui/uikit'
import {Icon24Edit} from '~/shared/ui/uikit/icons'
import {ScrollingSheetBody, useSheetHeightLimits} from '~/shared/ui/uikit-rke'
import {BalanceCard, CardHeader} from '../BalanceCard'
import {removeMethod, type SavedMethod} from './removeMethod'
import {SavedMethodRow} from './SavedMethodRow'
import {useSavedPaymentMethodsQuery} from './savedMethods.generated'

/**
 * A card and an autopayment may bear the same id, and the prefix keeps their React keys apart:
 * 'sbp 5' beside '5'.
 */
const keyOf = (method: SavedMethod) =>
  method.__typename === 'SavedSBP' ? `sbp ${method.savedPaymentId}` : method.cardId

/** The cards and autopayments that the marketplace keeps, and the way to remove one. */
export function SavedPaymentMethods({prepId, onRemoved}: {prepId: string; onRemoved(): void}) {
  const {data, refetch} = useSavedPaymentMethodsQuery({prepId})
  const editor = useModalSheet()
  // The confirmation hangs on this and not on the list, so it can finish closing even if the
  // reload leaves no methods and the card disappears.
  const [doomed, setDoomed] = useState<SavedMethod>()
  const saved = data?.savedPaymentMethods
  // Empty until the data comes, and then the whole card is left out. Autopayments stand before
  // bank cards.
  const methods: SavedMethod[] = [...(saved?.savedSBP ?? []), ...(saved?.savedBankCards ?? [])]

  // The editing sheet gives way to the confirmation, so a user who declines is back at the plain
  // list.
  function askToConfirm(method: SavedMethod) {
    editor.close()
    setDoomed(method)
  }

  // The refetch is not awaited, so the confirmation closes without waiting for the new list.
  function reload() {
    void refetch()
    onRemoved()
  }

  return (
    <>
      {methods.length > 0 && (
        <BalanceCard>
          <CardHeader
            testID="saved_payment_methods"
            title="Способы оплаты"
            Icon={Icon24Edit}
            onPress={editor.open}
          />
          {methods.map(method => (
            <SavedMethodRow key={keyOf(method)} method={method} />
          ))}
          <EditPaymentMethodsModal sheet={editor} methods={methods} onDelete={askToConfirm} />
        </BalanceCard>
      )}
      {doomed && (
        <ConfirmDeletePaymentMethod method={doomed} onAnswer={reload} onClose={() => setDoomed(undefined)} />
      )}
    </>
  )
}

function EditPaymentMethodsModal({
  sheet,
  methods,
  onDelete,
}: {
  sheet: ModalSheet
  methods: SavedMethod[]
  onDelete(method: SavedMethod): void
}) {
  // The sheet is as high as its rows up to this limit, and beyond it the body scrolls.
  const {maxHeight} = useSheetHeightLimits()
  return (
    <MicroBottomSheetAsModal
      {...sheet.props}
      type="contentHeight"
      modalMode="modal"
      testID="edit_payment_methods"
      contentContainerStyle={{maxHeight}}
    >
      <ScrollingSheetBody
        header={<Typography font="HeadingM">Изменение способов оплаты</Typography>}
        buttons={
          <Button variant="secondary" onPress={sheet.close}>
            Отмена
          </Button>
        }
      >
        {methods.map(method => (
          <SavedMethodRow key={keyOf(method)} method={method} onDelete={onDelete} />
        ))}
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}

function ConfirmDeletePaymentMethod({
  method,
  onAnswer,
  onClose,
}: {
  method: SavedMethod
  /** The method may be gone after a failure too: perhaps only the answer was lost. */
  onAnswer(): void
  /**
   * Called once the sheet has closed. The parent unmounts it here and not sooner, or the closing
   * could not be seen.
   */
  onClose(): void
}) {
  const sheet = useRef<MicroBottomSheetRef>(null)
  // Closes through the ref because `isVisible` is fixed to true: the parent's state changes only
  // when `onClosed` reports back.
  const close = () => sheet.current?.close()
  const [remove, isRemoving] = useWriteOnce(async () => {
    // Must be taken before the await, to tell whether the answer still belongs to the account that
    // asked. After a log-out a reload would ask for the old `prepId` under another account.
    const account = watchAccount()
    // Failures are handled inside and do not reach this line, so the reload and the closing follow
    // them too.
    await removeMethod(method)
    if (account.isCurrent()) onAnswer()
    close()
  })

  const buttons = (
    <BottomBar useDivider={false}>
      <ButtonsGroup>
        <Button variant="secondary" onPress={close}>
          Не сейчас
        </Button>
        <Button variant="primaryDark" loading={isRemoving} onPress={() => remove()}>
          Удалить
        </Button>
      </ButtonsGroup>
    </BottomBar>
  )

  return (
    <MicroBottomSheetAsModal
      ref={sheet}
      isVisible
      type="contentHeight"
      testID="confirm_delete_method"
      onClosed={onClose}
    >
      <ScrollingSheetBody footer={buttons}>
        <Typography font="HeadingM">
          {method.__typename === 'SavedSBP' ? 'Удалить автоплатёж СБП?' : 'Удалить сохранённую карту?'}
        </Typography>
        <SavedMethodRow method={method} />
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}
