import {Children, cloneElement, isValidElement} from 'react'
import {StyleSheet, View, type ViewProps} from 'react-native'
import {useTheme} from '../../theme/useTheme'

export interface ButtonsGroupProps extends ViewProps {
  flexDirection?: 'row' | 'column'
}

type GroupedProps = Pick<ViewProps, 'testID' | 'style'> & {fullWidth?: boolean}

/** Buttons of equal width in a row, or one under another. The group places them: their own `style` is dropped. */
export function ButtonsGroup({flexDirection = 'row', style, children, ...rest}: ButtonsGroupProps) {
  const {spaces, INTERNAL_highlightStyle} = useTheme()
  const isRow = flexDirection === 'row'
  // `text && <Button />` leaves an empty text behind.
  const buttons = Children.toArray(children)
    .filter(child => child !== '')
    .map((child, index) => {
      if (!isValidElement<GroupedProps>(child)) return child
      const gap = index === 0 ? 0 : spaces[3]
      return cloneElement(child, {
        testID: child.props.testID ?? 'uiButtonsGroupButton',
        style: isRow ? [styles.share, {marginLeft: gap}] : {marginTop: gap},
        fullWidth: !isRow,
      })
    })
  return (
    <View testID="uiButtonsGroup" style={[{flexDirection}, INTERNAL_highlightStyle, style]} {...rest}>
      {buttons}
    </View>
  )
}

const styles = StyleSheet.create({share: {flex: 1}})
