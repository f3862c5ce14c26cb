/*
 * Draws the two elements that start an action, a button and an underlined text link. A press
 * passes the record's action to `handleAction` of the form, and does nothing if the record has
 * none.
 */
import {StyleSheet} from 'react-native'
import {SvgUri} from 'react-native-svg'
import {Button as KitButton, TOKENS} from '~/shared/ui/uikit'
import {Text} from '~/shared/ui/uikit-rke'
import {type ElementProps, useKeForm} from '../../body/formContext'
import {KEFORM_LINK_LOCATOR} from '../../locators'
import {mapButtonView} from '../../protocol/enumMappers'

/** `onChoose` takes the place of the button's own action. */
export function Button({
  element,
  withMargin = true,
  onChoose,
}: ElementProps<'Button'> & {onChoose?: () => void}) {
  // `onChoose` is called even when the record has no action. Sizes other than `SMALL` become `m`,
  // and the icon stands on the right unless its align is `LEFT`.
  const {handleAction} = useKeForm()
  const {label, action, elementSize, elementColor, buttonIcon, buttonIconAlign} = element
  return (
    <KitButton
      size={elementSize === 'SMALL' ? 's' : 'm'}
      variant={mapButtonView(elementColor)}
      icon={buttonIcon ? <SvgUri uri={buttonIcon} width={24} height={24} /> : undefined}
      iconPosition={buttonIconAlign === 'LEFT' ? 'left' : 'right'}
      style={withMargin && styles.spaced}
      onPress={onChoose ?? (() => action && handleAction(action))}
    >
      {label}
    </KitButton>
  )
}

export function Link({element: {label, action}, withMargin = true}: ElementProps<'Link'>) {
  const {handleAction} = useKeForm()
  return (
    <Text
      testID={KEFORM_LINK_LOCATOR}
      style={[styles.link, withMargin && styles.spaced]}
      onPress={() => action && handleAction(action)}
    >
      {label}
    </Text>
  )
}

/**
 * `flex-start` keeps the link as wide as its label in a column, so the empty space beside it takes
 * no presses.
 */
const styles = StyleSheet.create({
  spaced: {marginTop: 12},
  link: {alignSelf: 'flex-start', color: TOKENS.colors.g500, textDecorationLine: 'underline'},
})
