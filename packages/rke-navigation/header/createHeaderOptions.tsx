/*
 * Builds stack navigator options for a header painted in one colour of its own. The one header
 * object is spread into both the title and the button at the right, and each picks the fields it
 * needs, while the colour and the shadow go into the header's style. The press handler of the back
 * button comes from the navigator, not from the header object.
 */
import type {StackNavigationOptions} from '@react-navigation/stack'
import {IS_IOS} from '@vandro/utils-rn'
import {
  type ImageSourcePropType,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
} from 'react-native'
import {Image} from '~/shared/ui/uikit/components/Image/Image'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {R} from '~/shared/ui/uikit-rke/pictures/R'
import {BackButtonContainer} from './BackButtonContainer'
import {NAVIGATION_BAR_THEME, type NavigationBarTheme} from './NAVIGATION_BAR_THEME'
import {PlatformBackButtonImage} from './PlatformBackButtonImage'

interface Header {
  title: string
  subtitle?: string
  titleStyle?: StyleProp<TextStyle>
  /** Without it there is no button at the right. */
  onInfoPress?(): void
  /**
   * A picture given here keeps its own colours; the help picture that stands in for it is tinted
   * white.
   */
  infoIcon?: ImageSourcePropType
  /**
   * Colours the bottom border as well, so no line shows under the header.
   */
  backgroundColor: string
  /** Of the back arrow, for a header that is not coloured. */
  backTheme?: NavigationBarTheme
  /**
   * True gives an elevation of 5 and a shadow opacity of 1; false or nothing gives 0 for both.
   */
  shadowMode?: boolean
}

/** The stock header in a colour of its own, with a subtitle and a button that explains at its right. */
export const createHeaderOptions = (header: Header): StackNavigationOptions => ({
  headerTitle: () => <HeaderTitle {...header} />,
  headerRight: () => <InfoButton {...header} />,
  headerLeft: ({onPress}) => (
    <BackButtonContainer onPress={onPress}>
      <PlatformBackButtonImage theme={header.backTheme ?? NAVIGATION_BAR_THEME.PURPLE} />
    </BackButtonContainer>
  ),
  headerStyle: {
    backgroundColor: header.backgroundColor,
    borderBottomColor: header.backgroundColor,
    elevation: header.shadowMode ? 5 : 0,
    shadowOpacity: header.shadowMode ? 1 : 0,
  },
  headerLeftContainerStyle: styles.back,
  headerTitleContainerStyle: styles.titleArea,
})

/**
 * `titleStyle` comes after the white text style, so a screen can override its font and colour. The
 * `!!` turns an empty subtitle into false, because a bare string may not stand in a View outside a
 * text component.
 */
function HeaderTitle({title, subtitle, titleStyle}: Header) {
  return (
    <View style={IS_IOS ? styles.centredTitle : styles.title}>
      <Typography font="inherit" numberOfLines={1} color="inherit" style={[styles.white, titleStyle]}>
        {title}
      </Typography>
      {!!subtitle && (
        <Typography font="BodyMCompact" color="g100" numberOfLines={1}>
          {subtitle}
        </Typography>
      )}
    </View>
  )
}

/**
 * The touch area is as high as the header and 56 points wide: a 24-point picture with 16 at each
 * side.
 */
function InfoButton({onInfoPress, infoIcon}: Header) {
  if (!onInfoPress) return null
  return (
    <Pressable
      testID="header_info_button"
      role="button"
      aria-label="Условия"
      style={styles.info}
      onPress={onInfoPress}
    >
      <Image
        source={infoIcon ?? R.images.icHelp}
        tintColor={infoIcon ? undefined : 'white'}
        resizeMode="contain"
        style={styles.infoPicture}
      />
    </Pressable>
  )
}

/**
 * The back area keeps its own width and the title area grows, so the title gets the room that the
 * arrow leaves.
 */
const styles = StyleSheet.create({
  back: {flexGrow: 0, flexBasis: 'auto'},
  titleArea: {flex: 10, flexDirection: 'row', justifyContent: 'flex-start'},
  title: {flex: 1, justifyContent: 'center', paddingRight: 16},
  centredTitle: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  white: {...TOKENS.oldFonts.m.BodyL, color: 'white'},
  info: {height: '100%', justifyContent: 'center', paddingHorizontal: 16},
  infoPicture: {width: 24, height: 24},
})
