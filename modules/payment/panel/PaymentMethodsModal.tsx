/*
 * Lists the offered methods in a bottom sheet and hands one on when the button is pressed. A tap
 * changes just a local draft, which is looked up anew among the methods at each render. Saving
 * closes the sheet and passes on what that lookup found.
 */
import {useState} from 'react'
import {Image, Pressable, Text} from 'react-native'
import {comparePaymentMethods, type PaymentMethodRecord} from '~/entities/payment'
import {
  BottomBar,
  Button,
  createStyleSheet,
  MicroBottomSheetAsModal,
  MicroBottomSheetScrollView,
  type ModalSheet,
  Radio,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {useSheetHeightLimits} from '~/shared/ui/uikit-rke/sheets/ScrollingSheetBody'

interface Props {
  sheet: ModalSheet
  methods: PaymentMethodRecord[]
  currentMethod?: PaymentMethodRecord
  onSave(method: PaymentMethodRecord): void
}

/** A choice counts only once it is saved. One left unsaved is still marked at the next opening. */
export function PaymentMethodsModal({sheet, methods, currentMethod, onSave}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {maxHeight} = useSheetHeightLimits()
  // The draft is kept together with the method that was current when it was made, so that a later
  // change of that method can be noticed.
  const [choice, setChoice] = useState({beside: currentMethod, method: currentMethod})
  // Setting state while rendering makes React render again at once, before the old mark is shown.
  // The comparison is by identity, so a new object for the same method also drops an unsaved
  // draft.
  if (choice.beside !== currentMethod) setChoice({beside: currentMethod, method: currentMethod})
  // Yields the object from the present list, not the one once tapped. If the drafted method is no
  // longer offered this is undefined, and no row is marked.
  const pending = methods.find(method => choice.method && comparePaymentMethods(method, choice.method))

  function save() {
    sheet.close()
    // With nothing pending the button only closes the sheet, and the current method stays as it
    // was.
    if (pending) onSave(pending)
  }

  return (
    <MicroBottomSheetAsModal
      {...sheet.props}
      type="contentHeight"
      testID="payment_methods_sheet"
      contentContainerStyle={{maxHeight}}
    >
      <Text style={styles.title}>Способ оплаты</Text>
      <MicroBottomSheetScrollView>
        {methods.map(method => (
          <PaymentMethodItem
            key={[method.type, method.displayName, method.cardId, method.savedPaymentId].join()}
            method={method}
            isSelected={method === pending}
            onSelect={() => setChoice({beside: currentMethod, method})}
          />
        ))}
      </MicroBottomSheetScrollView>
      <BottomBar useDivider={false}>
        <Button variant="primaryDark" onPress={save}>
          Сохранить
        </Button>
      </BottomBar>
    </MicroBottomSheetAsModal>
  )
}

/**
 * The row and its radio share one handler, so a tap on either selects.
 */
function PaymentMethodItem({
  method,
  isSelected,
  onSelect,
}: {
  method: PaymentMethodRecord
  isSelected: boolean
  onSelect(): void
}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Pressable style={styles.item} onPress={onSelect}>
      <Image source={{uri: method.iconUrl}} resizeMode="contain" style={styles.picture} />
      <Text style={styles.name}>{method.displayName}</Text>
      <Radio variant="primary" checked={isSelected} onChange={onSelect} />
    </Pressable>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, fonts, grids, spaces}}) => ({
  title: {
    ...fonts.headlineM,
    paddingHorizontal: grids.containerHorizontalContent,
    paddingBottom: spaces[3],
    color: colors.textPrimary,
  },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spaces[4],
    paddingVertical: spaces[2],
    paddingHorizontal: grids.containerHorizontalContent,
  },
  picture: {width: 40, height: 40},
  name: {...fonts.bodyL, flex: 1, color: colors.textPrimary},
}))
