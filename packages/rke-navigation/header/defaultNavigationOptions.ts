import type {StackNavigationOptions} from '@react-navigation/stack'
import {StyleSheet} from 'react-native'
import {HEADING_FAMILY} from '~/shared/ui/uikit/tokens/fontStyle'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {INDENTS} from '~/shared/ui/uikit-rke/styles/INDENTS'
import {A11LABEL_BACK} from './BackButtonContainer'

const {colors} = TOKENS

const headerTitleStyle = {
  fontFamily: HEADING_FAMILY,
  fontWeight: 'normal',
  fontSize: 17,
  lineHeight: 22,
  letterSpacing: 0,
} as const

/** A screen's `cardStyle`. Without `flex` a card in a browser grows with its content, and its lists don't scroll. */
export const cardStyleOn = (backgroundColor: string) => ({flex: 1, backgroundColor})

/** The screen defaults of every navigator but the root: the stock header in the app's look. */
export const defaultNavigationOptions = {
  title: '',
  headerStyle: {
    backgroundColor: 'white',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.g400,
  },
  headerTintColor: colors.g500,
  headerTitleStyle,
  // Only `left` counts here: `right` is for a navigator that places the title absolutely.
  headerTitleContainerStyle: {right: INDENTS.TITLE_MARGIN_RIGHT_ANDROID, left: 8},
  headerBackButtonDisplayMode: 'minimal',
  headerBackTestID: 'header_back_button',
  headerBackAccessibilityLabel: A11LABEL_BACK,
  cardStyle: cardStyleOn(colors.g100),
} satisfies StackNavigationOptions

/** For a stock header with a wide title. No screen reaches it. */
export const wideHeaderTextParams = {
  headerTitleStyle: {...headerTitleStyle, color: colors.g500, marginHorizontal: 0},
} satisfies StackNavigationOptions
