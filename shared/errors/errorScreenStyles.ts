/*
 * Lets an error screen fill its place and centre its content.
 */
import {createStyleSheet} from '~/shared/ui/uikit'

export const errorScreenStyles = createStyleSheet(({theme}) => ({
  screen: {flex: 1, alignSelf: 'stretch', justifyContent: 'center', backgroundColor: theme.colors.g100},
}))
