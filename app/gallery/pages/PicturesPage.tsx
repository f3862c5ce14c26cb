/*
 * Shows pictures, skeletons, icons, the logo and error screens with fixed inputs and no state. The
 * image and skeleton tiles share one style, so their differences are seen at the same size. The
 * bitmaps module is imported as a namespace and walked by entries, so an export added there gets
 * its icon here without a change to this page.
 */
import {getCDNUrl} from '@vandro/utils/cdn'
import {StyleSheet} from 'react-native'
import {Image} from '~/shared/ui/uikit/components/Image/Image'
import {LegacyIcon} from '~/shared/ui/uikit/components/LegacyIcon/LegacyIcon'
import {Skeleton} from '~/shared/ui/uikit/components/Skeleton/Skeleton'
import {SkeletonWithAnimation} from '~/shared/ui/uikit/components/Skeleton/SkeletonWithAnimation'
import {UnknownError} from '~/shared/ui/uikit/components/UnknownError/UnknownError'
import * as bitmaps from '~/shared/ui/uikit/pictures/bitmaps'
import {Logo} from '~/shared/ui/uikit/pictures/Logo'
import {Specimen} from '../Specimen'

const PHOTO = {uri: getCDNUrl('photos/cake-1-w620.jpg')}

/**
 * UnknownError comes first without props, to show its defaults, then once for each image name. The
 * const assertion keeps those names as literal types where a plain array would widen them to
 * string.
 */
export default function PicturesPage() {
  return (
    <>
      <Specimen title="Image: cover, contain, missing; Skeleton, SkeletonWithAnimation" inRow>
        <Image source={PHOTO} style={styles.tile} hasSkeleton />
        <Image source={PHOTO} style={styles.tile} resizeMode="contain" />
        <Image source={{uri: getCDNUrl('photos/missing.jpg')}} style={styles.tile} hasSkeleton />
        <Skeleton style={styles.tile} />
        <SkeletonWithAnimation style={styles.tile} />
      </Specimen>
      <Specimen title="LegacyIcon" inRow>
        <LegacyIcon iconName="phone" size={16} />
        <LegacyIcon iconName="heart" size={24} solid color="error500" />
        <LegacyIcon iconName="visa" size={24} />
      </Specimen>
      <Specimen title="Logo and bitmaps" inRow>
        <Logo />
        {Object.entries(bitmaps).map(([name, source]) => (
          <LegacyIcon key={name} source={source} size={32} />
        ))}
      </Specimen>
      <Specimen title="UnknownError">
        <UnknownError />
        {(['tools', 'sadMan', 'dog', 'brokenVase', 'tv'] as const).map(image => (
          <UnknownError key={image} image={image} title="Заказ не нашёлся" hideHelpText />
        ))}
      </Specimen>
    </>
  )
}

/**
 * The width and height matter: React Native doesn't derive a remote picture's layout size from its
 * file.
 */
const styles = StyleSheet.create({tile: {width: 64, height: 64, borderRadius: 16}})
