/*
 * Draws the price part of the bid form on top of the atoms in form.state. What is typed goes into
 * priceAtom as edits, and priceOf puts them together with the server's element to give the price
 * that is rendered. An edit of an amount or of the mode also clears priceErrorAtom, which a
 * refused submit sets. A new exact amount or a new unit calls calcPossiblePrice, and PossiblePrice
 * shows the cost held in hintAtom. The line with the price per the other unit is worked out anew
 * on each render and stored nowhere.
 */
import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {digitsOnly, located, wholeNumberText} from '@vandro/utils'
import {useAtom, useAtomValue} from 'jotai'
import {useRef, useState} from 'react'
import {ActivityIndicator, View} from 'react-native'
import type {StavkaElement} from '~/entities/order'
import {createStyleSheet, DoubleInput, Input, Shake, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Switch} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {
  PRICE_EDIT_TEXT_LOCATOR,
  PRICE_MAX_EDIT_TEXT_LOCATOR,
  PRICE_MIN_EDIT_TEXT_LOCATOR,
  PRICE_RANGE_ACCESS_VIEW_LOCATOR,
  PRICE_TITLE_VIEW_LOCATOR,
} from '../../locators'
import type {BidForm} from '../BidForm'
import {type Price, priceOf} from '../bidDraft'
import {FieldTitle, useFocusHandlers} from '../fieldParts'
import {getMeasureScaledBid, otherUnitOf, RANGE_NUM_EXACT, RANGE_NUM_RANGE} from './priceRules'
import {UnitChoice} from './UnitChoice'

/** The specialist's price: exact or a range, per a unit of the work. */
export function Stavka({element, form}: {element: StavkaElement; form: BidForm}) {
  const {state} = form
  const styles = useStyleSheet(styleSheet)
  const [edits, setEdits] = useAtom(state.priceAtom)
  const [error, setError] = useAtom(state.priceErrorAtom)
  // The row's View has collapsable={false}, which keeps Android from flattening it away and
  // leaving this ref without a native view.
  const row = useRef<View>(null)
  const focusHandlers = useFocusHandlers(form, row)
  // The comma stays in sight, so that the kopecks typed after it don't make a hundredfold price.
  const [fieldWithComma, setFieldWithComma] = useState<string>()
  const price = priceOf(element, edits)
  // Any value but 0, undefined included, is drawn as a range.
  const isExact = price.nk_stoim_range === RANGE_NUM_EXACT
  const invalid = Boolean(error)

  // Merges into the edits held at that moment, not into the rendered price, so two changes in a
  // row both survive.
  function edit(change: Partial<Price>) {
    setEdits(held => ({...held, ...change}))
    setError(undefined)
  }

  // Builds the props that the exact field and both range fields share; the name decides which
  // amount is read and written. An amount of 0 or undefined shows as an empty field, which lets
  // the placeholder through. With 1500 held and the comma noted for this field, the value reads
  // "1500,".
  const field = (name: 'nk_stoim' | 'nk_stoim_min' | 'nk_stoim_max', locator: string) => ({
    ...located(locator),
    ...focusHandlers,
    size: 'small' as const,
    keyboardType: 'numeric' as const,
    value: price[name] ? `${price[name]}${fieldWithComma === name ? ',' : ''}` : '',
    onChangeText(text: string) {
      const typed = wholeNumberText(text)
      const digits = digitsOnly(typed)
      // Number('') is 0, so an emptied field is held as 0, which bidValidate counts as no price.
      // The largest number let through is 9007199254740991; beyond it nothing is set, and the
      // field keeps its former text.
      const value = Number(digits)
      // A longer number would come back into the field with other digits.
      if (!Number.isSafeInteger(value)) return
      // The three fields share this one mark, so typing in another field takes it over or clears
      // it.
      setFieldWithComma(typed.endsWith(',') ? name : undefined)
      edit({[name]: value})
      // Only the exact amount has a cost hint, so the range fields ask for none. An emptied field
      // asks with null, while a typed 0 asks with 0. The call isn't awaited, so typing goes on
      // meanwhile.
      if (name === 'nk_stoim') void state.calcPossiblePrice(digits ? value : null, price.nk_edizm)
    },
  })

  // Passes the new unit as an argument, because price still belongs to the render before the
  // change. Unlike edit, it leaves the price error standing.
  function onChangeEdizm(nk_edizm: number) {
    setEdits(held => ({...held, nk_edizm}))
    // Here no price goes as a 0.
    void state.calcPossiblePrice(price.nk_stoim, nk_edizm)
  }

  // The switch is on for an exact price (0) and off for a range (1). Only the mode is written
  // here: the amounts typed in the other mode stay among the edits and show again when it is
  // switched back.
  function onRangeChange(toExact: boolean) {
    const nk_stoim_range = toExact ? RANGE_NUM_EXACT : RANGE_NUM_RANGE
    edit({nk_stoim_range})
    DefaultAnalytics.bidRangeChange(nk_stoim_range)
  }

  // With the whole service chosen, 1500 typed and an hour whose multiplier is 0.5, this gives "750
  // за час". Where otherUnitOf finds no other unit it gives an empty string, and the line isn't
  // drawn.
  const perOtherUnit = getMeasureScaledBid({
    isExactRange: isExact,
    exactRangeBid: price.nk_stoim,
    fromRangeBid: price.nk_stoim_min,
    toRangeBid: price.nk_stoim_max,
    edizm: otherUnitOf(element.edizms, price.nk_edizm),
  })
  return (
    <>
      <FieldTitle testID={PRICE_TITLE_VIEW_LOCATOR} label={element.label} isRequired={element.required} />
      {!!element.description && (
        <Typography font="inherit" color="textSecondary" style={styles.description}>
          {element.description}
        </Typography>
      )}
      <View ref={row} collapsable={false} style={styles.inputsContainer}>
        <Shake needShake={invalid} style={styles.wide}>
          {isExact ? (
            <Input
              {...field('nk_stoim', PRICE_EDIT_TEXT_LOCATOR)}
              placeholder={element.placeholder}
              invalid={invalid}
              disabled={Boolean(element.is_disabled)}
            />
          ) : (
            <DoubleInput
              size="small"
              invalid={invalid}
              inputLeft={
                <DoubleInput.Input {...field('nk_stoim_min', PRICE_MIN_EDIT_TEXT_LOCATOR)} placeholder="от" />
              }
              inputRight={
                <DoubleInput.Input {...field('nk_stoim_max', PRICE_MAX_EDIT_TEXT_LOCATOR)} placeholder="до" />
              }
            />
          )}
        </Shake>
        <UnitChoice element={element} chosenId={price.nk_edizm} onChange={onChangeEdizm} />
      </View>
      {!!perOtherUnit && (
        <Typography font="inherit" color="textHint" style={styles.perOtherUnit}>
          {perOtherUnit}
        </Typography>
      )}
      <PossiblePrice state={state} isOffered={isExact && Boolean(element.is_calc_price_available)} />
      {!!element.range_access && (
        <View {...located(PRICE_RANGE_ACCESS_VIEW_LOCATOR)} style={styles.switchRow}>
          <Typography style={styles.wide}>Указать точную стоимость</Typography>
          <Switch value={isExact} onValueChange={onRangeChange} />
        </View>
      )}
    </>
  )
}

/** What the bid will cost at the typed price. */
function PossiblePrice({state, isOffered}: {state: BidForm['state']; isOffered: boolean}) {
  const styles = useStyleSheet(styleSheet)
  // Read here and not in Stavka, so a change of the hint alone doesn't need the inputs to render
  // again.
  const {answer, isLoading} = useAtomValue(state.hintAtom)
  // A range, an element without cost calculation and an answer without s4price all end here, with
  // a bare spacer. The spinner below therefore only ever stands beside a cost that is already
  // shown.
  if (!isOffered || !answer?.s4price) return <View style={styles.possiblePriceDivider} />
  return (
    <View testID="possible_price" style={styles.hint}>
      <Typography style={styles.hintText}>
        {`${answer.s4price} `}
        {!!answer.old_price && (
          <Typography color="g400" style={styles.crossedOldPriceLabel}>
            {answer.old_price}
          </Typography>
        )}
      </Typography>
      {isLoading && <ActivityIndicator size="small" color={COLORS.error500} />}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {fonts, spaces}}) => ({
  description: {...fonts.bodyS, marginTop: spaces[1]},
  inputsContainer: {flexDirection: 'row', alignItems: 'center', gap: spaces[2], marginTop: spaces[3]},
  wide: {flex: 1},
  perOtherUnit: {...fonts.bodyS, marginTop: spaces[2]},
  possiblePriceDivider: {height: 6},
  hint: {flexDirection: 'row', alignItems: 'center', gap: spaces[2], marginTop: 12},
  hintText: {flexShrink: 1},
  crossedOldPriceLabel: {textDecorationLine: 'line-through'},
  switchRow: {flexDirection: 'row', alignItems: 'center', marginTop: spaces[3]},
}))
