import {getCDNUrl} from '@vandro/utils/cdn'
import {Avatar, type AvatarProps, type AvatarSize} from '~/shared/ui/uikit/exports/media'
import {Specimen} from '../Specimen'

const SIZES: AvatarSize[] = ['xl', 'l', 'm', 's', 'xs', 'xxs']
const source = {uri: getCDNUrl('avatars/woman-1.png')}

const STATES: Record<string, AvatarProps> = {
  'Avatar, online': {source, isOnline: true},
  'Circled, with a notice': {source, circled: true, hasNotify: true},
  Simplified: {source, circled: true, isOnline: true, simplified: true},
  'Without a photo': {hasNotify: true},
}

export default function AvatarsPage() {
  return (
    <>
      {Object.entries(STATES).map(([title, props]) => (
        <Specimen key={title} title={title} inRow>
          {SIZES.map(size => (
            <Avatar key={size} size={size} {...props} />
          ))}
        </Specimen>
      ))}
      <Specimen title="Letters" inRow>
        {[...'АИМФЯZ'].map((letter, index) => (
          <Avatar
            key={letter}
            size={SIZES[index]}
            placeholderLetter={letter}
            imageStyle={{backgroundColor: Avatar.getAvatarBackgroundColorByPlaceholderLetter(letter)}}
          />
        ))}
      </Specimen>
    </>
  )
}
