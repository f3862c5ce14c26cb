import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {upperFirst} from '@vandro/utils'
import {IS_IOS} from '@vandro/utils-rn'
import {useRef, useState} from 'react'
import {type ScrollView, View} from 'react-native'
import {
  editorState,
  isPricesEqual,
  type ServicePrice,
  type SpecialtyNode,
  unitNameOf,
  ValidationStatus,
} from '~/entities/specialties'
import {DropDown} from '~/platform/dropDown'
import {keyboard} from '~/platform/keyboard'
import type {SheetContentProps} from '~/shared/route-sheet'
import {
  BottomBar,
  Button,
  createStyleSheet,
  DoubleInput,
  Input,
  InputGroup,
  MicroBottomSheetScrollView,
  Switcher,
  showToast,
  TOKENS,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24ChevronDown} from '~/shared/ui/uikit/icons'
import {GlobalStyles} from '~/shared/ui/uikit-rke'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'
import {removePriceWarning, validatePrice} from '../editor/choice'
import {SpecialtiesStack} from '../editor/listStack'
import {
  SPECIALTY_COMMENT_INPUT_LOCATOR,
  SPECIALTY_EDIT_MODAL_TITLE_LOCATOR,
  SPECIALTY_PRICE_INPUT_LOCATOR,
  SPECIALTY_SAVE_BUTTON_LOCATOR,
} from '../locators'
import {SpecialtiesEditorAnalytics} from '../SpecialtiesEditorAnalytics'
import {priceSubject, useSpecialitySettingsForm} from './useSpecialitySettingsForm'

/** The price and the comment of one service. An accepted price is only pending: the list's own button saves it. */
export function SpecialitySettings({specialty, close}: SheetContentProps<'specialtySettings'>) {
  const styles = useStyleSheet(styleSheet)
  const form = useSpecialitySettingsForm(specialty)
  const {formState, currency} = form

  const [check, isChecking] = useRetriedSave(async (price: ServicePrice) => {
    SpecialtiesEditorAnalytics.EditModeSaveConditions({
      serviceId: Number(specialty.id),
      priceFrom: price.price_from,
      priceTo: price.price_to,
      edizmName: unitNameOf(specialty, price.edizm_id),
      isRange: !!price.is_range,
      comment: price.comment ?? '',
      nestingDegree: SpecialtiesStack.nestingDegree(),
    })
    // The specialist has seen what the server thinks of it.
    const insists = isPricesEqual(price, form.refused)
    if (await validatePrice(specialty.id, price, insists)) close()
    // About untouched values the server's messages stay, and mark their fields.
    else if (form.hasChanges) tellOfRefusal(specialty)
  }, priceSubject(specialty))

  function submit() {
    keyboard.dismiss()
    check(formState)
  }

  // On a small screen the keyboard leaves no room for the comment, which comes last.
  const scroll = useRef<ScrollView>(null)
  const [isCommenting, setIsCommenting] = useState(false)

  function switchRange(isRange: boolean) {
    form.setIsRange(isRange)
    if (!isRange) form.setPriceTo('')
  }

  const amount = {unit: currency, placeholder: currency, keyboardType: 'numeric'} as const
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={IS_IOS ? TOKENS.spaces.m[4] : 0}>
      <MicroBottomSheetScrollView
        ref={scroll}
        onLayout={() => isCommenting && scroll.current?.scrollToEnd({animated: false})}
        style={styles.fill}
        contentContainerStyle={[styles.content, isChecking && GlobalStyles.locked]}
      >
        <View testID={SPECIALTY_EDIT_MODAL_TITLE_LOCATOR} style={styles.title}>
          <Typography font="HeadingM">Цена</Typography>
          <Typography font="BodyL" color="g450">
            {upperFirst(specialty.title)}
          </Typography>
        </View>
        <InputGroup>
          {form.isRange ? (
            <DoubleInput
              invalid={form.showPriceFromError || form.showPriceToError}
              inputLeft={
                <DoubleInput.Input
                  {...amount}
                  leading="от"
                  value={form.priceFrom}
                  onChangeText={form.setPriceFrom}
                />
              }
              inputRight={
                <DoubleInput.Input
                  {...amount}
                  leading="до"
                  value={form.priceTo}
                  onChangeText={form.setPriceTo}
                />
              }
            />
          ) : (
            <Input
              {...amount}
              testID={SPECIALTY_PRICE_INPUT_LOCATOR}
              placeholder={`Укажите точную цену, ${currency}`}
              invalid={form.showPriceFromError}
              value={form.priceFrom}
              onChangeText={form.setPriceFrom}
            />
          )}
          <UnitsSelector unitsList={form.unitsList} selectedValue={form.edizmId} onChange={form.setEdizmId} />
        </InputGroup>
        <Switcher
          variant="primary"
          label="Указать диапазон"
          checked={!!form.isRange}
          onChange={switchRange}
        />
        <Input
          multiline
          testID={SPECIALTY_COMMENT_INPUT_LOCATOR}
          placeholder="Комментарий к услуге"
          numberOfLines={5}
          maxNumberOfLines={7}
          invalid={form.showCommentError}
          value={form.comment ?? ''}
          onChangeText={form.setComment}
          onFocus={() => setIsCommenting(true)}
          onBlur={() => setIsCommenting(false)}
        />
      </MicroBottomSheetScrollView>
      <BottomBar useDivider={false}>
        <Button
          variant="primaryDark"
          testID={SPECIALTY_SAVE_BUTTON_LOCATOR}
          loading={form.isValidating}
          onPress={submit}
        >
          Сохранить
        </Button>
      </BottomBar>
    </KeyboardAvoidingView>
  )
}

/** The sheet may be closed by now, so this is said above all screens. */
function tellOfRefusal({id}: SpecialtyNode) {
  const [warning] = editorState.read().priceWarnings[id] ?? []
  if (!warning) return
  const isError = warning.type === ValidationStatus.VALIDATION_STATUS_ERROR
  showToast(warning.message, {design: isError ? 'danger' : 'default'})
  removePriceWarning(id)
}

interface UnitsProps {
  unitsList: {label: string; value: string}[]
  selectedValue: string
  onChange(unitId: string): void
}

function UnitsSelector({unitsList, selectedValue, onChange}: UnitsProps) {
  const styles = useStyleSheet(styleSheet)
  return (
    <DropDown options={unitsList} selected={selectedValue} onChange={onChange}>
      <Input
        fake
        value={unitsList.find(({value}) => value === selectedValue)?.label ?? ''}
        trailing={<Icon24ChevronDown color={TOKENS.colors.g500} />}
        style={styles.untouchable}
        containerStyle={styles.unit}
      />
    </DropDown>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces, radii, grids}}) => ({
  fill: {flex: 1},
  content: {paddingHorizontal: grids.containerHorizontalContent, gap: spaces[5]},
  title: {gap: spaces[1]},
  untouchable: {pointerEvents: 'none'},
  unit: {borderTopLeftRadius: radii.xs, borderTopRightRadius: radii.xs},
}))
