/*
 * Puts an input over either a loader or a list of suggestions, with a line between. Its only state
 * is whether the list is scrolled: the list reports it, and the line follows. The properties it
 * doesn't take for itself go on to the list, so the list is set up through this component.
 */
import {
  type ComponentType,
  Fragment,
  isValidElement,
  type PropsWithChildren,
  type ReactElement,
  useState,
} from 'react'
import {type StyleProp, View, type ViewProps, type ViewStyle} from 'react-native'
import {Icon24Search} from '../../icons'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {Divider} from '../Divider/Divider'
import {Input, type InputProps} from '../Input/Input'
import {LoaderText} from '../LoaderText/LoaderText'
import {DefaultAutoSuggestInputContainer} from './DefaultAutoSuggestInputContainer'
import {SuggestionList, type SuggestionListProps} from './SuggestionList'
import type {AutoSuggestItem} from './suggestions'

export interface AutoSuggestViewProps<Item extends AutoSuggestItem = AutoSuggestItem>
  extends SuggestionListProps<Item> {
  /** The loader stands in the list's place. */
  isLoading?: boolean
  /**
   * Laid over the defaults, so the test id, the clear icon and the search icon can be replaced
   * from here.
   */
  inputProps?: InputProps
  InputComponent?: ComponentType<InputProps>
  InputContainer?: ComponentType<ViewProps>
  /** With `null` nothing is shown while loading. */
  LoaderComponent?: ComponentType | ReactElement | null
  /** Wraps all that is under the input. */
  SuggestContainer?: ComponentType<PropsWithChildren>
  /** Otherwise the line under the input shows only while the list is scrolled. */
  alwaysShowDivider?: boolean
  style?: StyleProp<ViewStyle>
  inputContainerStyle?: StyleProp<ViewStyle>
  loaderContainerStyle?: StyleProp<ViewStyle>
  testId?: string
}

/** An input with a list of suggestions under it. The text, the list and the loading flag are the caller's. */
export function AutoSuggestView<Item extends AutoSuggestItem>({
  isLoading,
  inputProps,
  InputComponent = Input,
  InputContainer = DefaultAutoSuggestInputContainer,
  LoaderComponent = <LoaderText value="Секундочку..." />,
  SuggestContainer = Fragment,
  alwaysShowDivider,
  style,
  inputContainerStyle,
  loaderContainerStyle,
  testId,
  ...listProps
}: AutoSuggestViewProps<Item>) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  // The list puts this back to false when it goes, or the line would stay over the loader.
  const [isScrolled, setIsScrolled] = useState(false)
  // The line is made transparent and not removed, so the list doesn't jump when scrolling starts.
  // A `LoaderComponent` that is an element or null is drawn as it is, and a component is made into
  // an element first. The setter goes to the list directly because its identity never changes: a
  // new function at each drawing would defeat the list's `memo` and set off its cleanup, which
  // clears the flag.
  return (
    <View testID={testId} style={[styles.root, style]}>
      <InputContainer style={inputContainerStyle}>
        <InputComponent
          testID="autoSuggestInputComponent"
          showClearIcon
          trailing={<Icon24Search color={colors.textHint} />}
          {...inputProps}
        />
      </InputContainer>
      <SuggestContainer>
        <Divider style={[styles.divider, !alwaysShowDivider && !isScrolled && styles.unseen]} />
        {isLoading ? (
          <View style={[styles.loader, loaderContainerStyle]}>
            {!LoaderComponent || isValidElement(LoaderComponent) ? LoaderComponent : <LoaderComponent />}
          </View>
        ) : (
          <SuggestionList {...listProps} onScrolledChange={setIsScrolled} />
        )}
      </SuggestContainer>
    </View>
  )
}

/**
 * The least height leaves room under the input in which the loader can be centred.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  root: {minHeight: 400, ...theme.INTERNAL_highlightStyle},
  divider: {marginHorizontal: theme.spaces[6]},
  unseen: {opacity: 0},
  loader: {flex: 1, alignItems: 'center', justifyContent: 'center'},
}))
