import {usePersistCallback, useWriteOnce} from '@vandro/hooks'
import {upperFirst} from '@vandro/utils'
import {IS_IOS} from '@vandro/utils-rn'
import {useEffect, useRef, useState} from 'react'
import {type ScrollView, View} from 'react-native'
import {
  isPricesEqual,
  type PriceWarning,
  type ServicePrice,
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
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'
import {removePriceWarning, validatePrice} from '../editor/choice'
import {SpecialtiesStack} from '../editor/openLists'
import {
  SPECIALTY_COMMENT_INPUT_LOCATOR,
  SPECIALTY_EDIT_MODAL_TITLE_LOCATOR,
  SPECIALTY_PRICE_INPUT_LOCATOR,
  SPECIALTY_SAVE_BUTTON_LOCATOR,
} from '../locators'
import {SpecialtiesEditorAnalytics} from '../SpecialtiesEditorAnalytics'
import {useSpecialitySettingsForm} from './useSpecialitySettingsForm'

/** The price and the comment of one service. An accepted price is only pending: the list's own button saves it. */
export function SpecialitySettings({specialty, close}: SheetContentProps<'specialtySettings'>) {
  const styles = useStyleSheet(styleSheet)
  const form = useSpecialitySettingsForm(specialty)
  const {formState, currency, warnings} = form
  const lastSent = useRef<ServicePrice>(undefined)

  // About untouched values the server's messages stay, and mark their fields.
  const report = usePersistCallback(({message, type}: PriceWarning) => {
    if (!form.hasChanges) return
    showToast(message, {design: type === ValidationStatus.VALIDATION_STATUS_ERROR ? 'danger' : 'default'})
    removePriceWarning(specialty.id)
  })
  useEffect(() => {
    if (warnings?.[0]) report(warnings[0])
  }, [warnings, report])

  const [submit] = useWriteOnce(async () => {
    keyboard.dismiss()
    const insists = isPricesEqual(formState, lastSent.current)
    lastSent.current = formState
    SpecialtiesEditorAnalytics.EditModeSaveConditions({
      serviceId: Number(specialty.id),
      priceFrom: formState.price_from,
      priceTo: formState.price_to,
      edizmName: unitNameOf(specialty, formState.edizm_id),
      isRange: !!formState.is_range,
      comment: formState.comment ?? '',
      nestingDegree: SpecialtiesStack.nestingDegree(),
    })
    const passes = await validatePrice(specialty.id, formState, insists)
    if (passes) close()
    // Nobody insists on a price whose warning has not come.
    else if (passes === undefined) lastSent.current = undefined
  })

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
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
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
          onPress={() => submit()}
        >
          Сохранить
        </Button>
      </BottomBar>
    </KeyboardAvoidingView>
  )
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
