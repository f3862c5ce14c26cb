/*
 * Turns a parsed push into the title, text and avatar of its card; without a push the text is
 * empty and there is no avatar.
 */
import type {ParsedNotification} from '~/entities/pushes'
import {Avatar} from '~/shared/ui/uikit'

/** A title never stands alone: without a message the card shows neither. */
export const getNotificationContent = (push?: ParsedNotification) => ({
  title: push?.message ? push.title : undefined,
  message: push?.message ?? '',
  avatar: push && avatarOf(push),
})

function avatarOf({image, placeholder_name: name}: ParsedNotification) {
  if (!image && !name) return undefined
  // Destructuring takes a whole code point, so an emoji is not cut in half; an empty or missing
  // name leaves `letter` undefined.
  const [letter] = name ?? ''
  const backgroundColor = Avatar.getAvatarBackgroundColorByPlaceholderLetter(letter)
  return (
    <Avatar
      size="s"
      circled
      simplified
      source={image ? {uri: image} : undefined}
      placeholderLetter={letter}
      imageStyle={!!backgroundColor && {backgroundColor}}
    />
  )
}
