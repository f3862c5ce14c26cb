// biome-ignore-all lint/suspicious/noArrayIndexKey: a line of a description has nothing but its place.
import {Pressable, View} from 'react-native'
import type {Tariff as TariffRecord} from '~/entities/order'
import {Button, createStyleSheet, Radio, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24Lock} from '~/shared/ui/uikit/icons'
import {CompoundBlockText} from '~/shared/ui/uikit-rke/compound/CompoundText'

interface Props {
  tariff: TariffRecord
  selected: boolean
  onSelect(): void
  onPayOrdersPress(): void
}

/**
 * Keeps no state: the parent says which row is selected. An unavailable tariff gets no press
 * handler, a lock in place of the radio and another text colour, but its button for paying orders,
 * if it has one, still works.
 */
export function Tariff({tariff, selected, onSelect, onPayOrdersPress}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const {title, price, oldPrice, available, description, richDescription, payOrdersButton} = tariff
  // A key of the theme's colours, not a colour: Typography takes the key itself, while the rich
  // lines below need it looked up in colors.
  const color = available ? 'g500' : 'g400'
  // The list wins over the single description, even when the list is empty, because ?? passes over
  // only null and undefined. A single description [a, b] is wrapped into [[a, b]], one line of two
  // parts; an empty one gives no lines.
  const richLines = tariff.richDescriptions ?? (richDescription?.length ? [richDescription] : [])

  // The row and its radio both call onSelect, and a repeated call is harmless because the parent
  // ignores the type already selected. With both prices the heading reads "Отклик • 200 ₽ 150 ₽",
  // the first one struck through; an old price without a new one is not drawn.
  return (
    <Pressable
      testID={`${tariff.type}_tariff_container`}
      style={[styles.row, selected && styles.selected]}
      onPress={available ? onSelect : undefined}
    >
      <View style={styles.topLine}>
        <Typography font="BodyL" color={color} style={styles.heading}>
          <Typography font="BodyLSemiBold" color={color}>
            {title}
          </Typography>
          {!!price && ' • '}
          {price && oldPrice ? (
            <>
              <Typography font="BodyL" color={color} style={styles.struck}>
                {oldPrice}
              </Typography>{' '}
              <Typography font="BodyLSemiBold" color="success500">
                {price}
              </Typography>
            </>
          ) : (
            price
          )}
        </Typography>
        {available ? <Radio checked={selected} onChange={onSelect} /> : <Icon24Lock color={colors.g400} />}
      </View>
      {description?.map((line, position) => (
        <Typography key={position} font="BodyMCompact" color={color}>
          {line}
        </Typography>
      ))}
      {richLines.map((parts, position) => (
        <CompoundBlockText
          key={position}
          parts={parts}
          textStyle={[styles.richLine, {color: colors[color]}]}
        />
      ))}
      {!!payOrdersButton && (
        <Button variant="primaryDark" size="s" style={styles.payOrders} onPress={onPayOrdersPress}>
          {payOrdersButton}
        </Button>
      )}
    </Pressable>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, oldFonts, spaces}}) => ({
  row: {gap: spaces[1], paddingHorizontal: spaces[6], paddingVertical: spaces[4]},
  selected: {backgroundColor: colors.g200},
  topLine: {flexDirection: 'row', alignItems: 'center', gap: spaces[3]},
  heading: {flex: 1},
  struck: {textDecorationLine: 'line-through'},
  richLine: {...oldFonts.BodyMCompact, marginBottom: 2},
  payOrders: {alignSelf: 'flex-start', marginTop: spaces[2]},
}))
