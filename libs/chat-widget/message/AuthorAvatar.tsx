/*
 * Draws the author's picture from the host's avatar options, or else the first letter of the name.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import type {ChatUser} from '~/libs/chat-widget-core'
import {Avatar, useTheme} from '~/shared/ui/uikit'
import {resolveImageSource} from '../options/addresses'
import {useOptions} from '../options/options'

interface Props {
  author: ChatUser
  circled?: boolean
  style?: StyleProp<ViewStyle>
}

export function AuthorAvatar({author, circled = true, style}: Props) {
  const {colors} = useTheme()
  const {avatar} = useOptions().behaviour
  // An empty result from source also leads on to fallback.
  const picture = avatar.source(author) || avatar.fallback?.(author)
  // Takes the first whole character, even a surrogate pair; an empty name gives undefined.
  const [letter] = author.userMsngrEnrich?.name ?? ''
  return (
    <Avatar
      size="xs"
      simplified
      circled={circled}
      source={picture ? resolveImageSource(picture) : undefined}
      placeholderLetter={letter}
      imageStyle={{backgroundColor: !picture && letter ? colors.zelkoBrand : colors.g200}}
      style={style}
    />
  )
}
