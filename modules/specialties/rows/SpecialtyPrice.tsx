/*
 * Shows the price state of one service, chosen by its selection type. A forbidden service gets a
 * refusal text, and since that check comes first, not even a changed price turns it into a button.
 * What remains is either nothing or a chip with the price, whose tap hands the service to the
 * caller for editing.
 */
import {prettyNumber} from '@vandro/utils'
import {
  generatePriceString,
  SelectionType,
  type ServicePrice,
  type SpecialtyNode,
} from '~/entities/specialties'
import {Chip, TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon16Pencil} from '~/shared/ui/uikit/icons'
import {describeService} from '../editor/listStack'
import {SPECIALTY_EDIT_BUTTON_LOCATOR} from '../locators'
import {SpecialtiesEditorAnalytics} from '../SpecialtiesEditorAnalytics'

const WITHOUT_SAVED_PRICE: SelectionType[] = [
  SelectionType.SELECTION_TYPE_NONE,
  SelectionType.SELECTION_TYPE_NOT_SELECTABLE,
]

interface Props {
  specialty: SpecialtyNode
  changedPrice?: ServicePrice
  onPressEdit(specialty: SpecialtyNode): void
}

/** The price line of a ticked service. */
export function SpecialtyPrice({specialty, changedPrice, onPressEdit}: Props) {
  if (specialty.selectionType === SelectionType.SELECTION_TYPE_FORBIDDEN) {
    return <Typography font="BodyM">Услуга вам недоступна</Typography>
  }
  // A changed price outranks the saved type: a NONE service with one still gets the chip, and
  // without one it draws nothing.
  if (!changedPrice && WITHOUT_SAVED_PRICE.includes(specialty.selectionType)) return null

  function edit() {
    onPressEdit(specialty)
    SpecialtiesEditorAnalytics.EditModeEditConditions(...describeService(specialty.id))
  }

  // An empty price string falls through to the prompt, so the chip has a text to press either way.
  const price = generatePriceString(specialty, changedPrice, prettyNumber)
  return <EditButton text={price || 'Указать цену'} onPress={edit} />
}

const EditButton = ({text, onPress}: {text: string; onPress(): void}) => (
  <Chip
    size="m"
    testID={SPECIALTY_EDIT_BUTTON_LOCATOR}
    iconRight={<Icon16Pencil color={TOKENS.colors.g500} />}
    onPress={onPress}
  >
    <Typography font="BodyM">{text}</Typography>
  </Chip>
)
