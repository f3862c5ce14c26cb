/*
 * Checks the margins that `ButtonsGroup` gives its children in a row.
 */
import {screen} from '@testing-library/react'
import {View} from 'react-native'
import {renderInKit} from '../../testing/renderInKit'
import {ButtonsGroup} from './ButtonsGroup'

it('leaves no gap for a button that is not shown, and drops the style of those that are', () => {
  renderInKit(
    <ButtonsGroup>
      {false}
      <View style={{marginLeft: 50}} />
      <View testID="save" />
    </ButtonsGroup>,
  )
  const margins = ['uiButtonsGroupButton', 'save'].map(
    id => getComputedStyle(screen.getByTestId(id)).marginLeft,
  )
  // `false` takes up no index, so the first view gets 0 in place of its own 50, and only the
  // second gets the gap.
  expect(margins).toEqual(['0px', '12px'])
})
