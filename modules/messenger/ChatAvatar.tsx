/*
 * Draws a small round avatar for a chat. Without a picture it colours the background by the first
 * letter of the name.
 */
import type {PictureSource} from '@vandro/utils'
import {Avatar} from '~/shared/ui/uikit'

interface Props {
  /** Its first letter stands in for a missing picture. */
  name: string
  source?: PictureSource
  isOnline: boolean
}

export function ChatAvatar({name, source, isOnline}: Props) {
  // Destructuring a string takes a whole code point, so a leading emoji isn't cut in half as
  // `name[0]` would do. An empty name gives an empty letter.
  const [letter = ''] = name
  const background = {backgroundColor: Avatar.getAvatarBackgroundColorByPlaceholderLetter(letter)}
  return (
    <Avatar
      size="s"
      circled
      source={source}
      isOnline={isOnline}
      placeholderLetter={letter}
      imageStyle={!source && background}
    />
  )
}
