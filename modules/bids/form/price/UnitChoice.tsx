/*
 * Shows the unit of the price and, where there are several, opens a bottom sheet to change it. The
 * choice isn't held here: chosenId comes from the parent, and a tapped Radio hands its id back
 * through onChange before the sheet closes.
 */
import {View} from 'react-native'
import type {PriceUnit, StavkaElement} from '~/entities/order'
import {
  createStyleSheet,
  Input,
  MicroBottomSheetAsModal,
  Radio,
  Typography,
  useModalSheet,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {Icon16ChevronDown} from '~/shared/ui/uikit/icons'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'

/**
 * A unit named "час" reads "за час". When no unit has the chosen id, the field stays empty.
 */
const labelOf = (unit?: PriceUnit) => (unit ? `за ${unit.name}` : '')

interface Props {
  element: StavkaElement
  chosenId?: number
  onChange(id: number): void
}

/** What the price is for: the whole service, an hour, a square metre. */
export function UnitChoice({element: {edizms, edizm}, chosenId, onChange}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const sheet = useModalSheet()
  // Without a list, the element's single edizm, a string or an object with a name, is shown as
  // plain text. This return has to stay below the hooks, since React needs the same hooks on each
  // render.
  if (!edizms?.length)
    return edizm ? <Typography>{typeof edizm === 'string' ? edizm : edizm.name}</Typography> : null
  // A single unit still gets the field, but disabled, without the chevron and with nothing to
  // open.
  const hasChoice = edizms.length > 1

  function choose(id: number) {
    onChange(id)
    sheet.close()
  }

  return (
    <>
      <Input
        fake
        testID="price_unit"
        size="small"
        value={labelOf(edizms.find(({id}) => id === chosenId))}
        disabled={!hasChoice}
        trailing={hasChoice && <Icon16ChevronDown color={colors.textPrimary} />}
        onPress={hasChoice ? sheet.open : undefined}
        style={styles.edizmSelectContainer}
        inputStyle={styles.edizmSelectInput}
      />
      <MicroBottomSheetAsModal {...sheet.props} type="contentHeight">
        <ScrollingSheetBody>
          <View style={styles.units}>
            {edizms.map(unit => (
              <Radio
                key={unit.id}
                variant="primary"
                label={labelOf(unit)}
                checked={unit.id === chosenId}
                onChange={() => choose(unit.id)}
              />
            ))}
          </View>
        </ScrollingSheetBody>
      </MicroBottomSheetAsModal>
    </>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  edizmSelectContainer: {width: 120, flexShrink: 0},
  units: {gap: spaces[5], paddingVertical: spaces[2]},
  edizmSelectInput: {color: colors.accentBlue},
}))
