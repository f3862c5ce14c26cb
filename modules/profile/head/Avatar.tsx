/*
 * Shows the profile's photo in a box of fixed size, with a camera button in its corner that leads
 * to a new one. The button opens the sheet with the photo rules, and a file chosen there closes
 * the sheet and starts the upload. Progress comes back through a shared atom, not through state
 * kept here; while it is true, a spinner replaces both the photo and the button.
 */
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {appendProtocol} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {Image, View} from 'react-native'
import {
  ACTION_MODAL_CHANGE_AVATAR,
  avatarIsUploadingAtom,
  ProfileHeadInfoAnalytics,
} from '~/entities/ke-profile-entity'
import type {FilePart} from '~/platform/http/contract'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {Icon16Camera} from '~/shared/ui/uikit/icons'
import {CustomActivityIndicator, NativeButton, R} from '~/shared/ui/uikit-rke'
import {AvatarRequirement} from '../avatar/AvatarRequirement'
import {sendProfileAvatar} from '../avatar/sendProfileAvatar'
import {useLinkedSheet} from './useLinkedSheet'

interface Props {
  /** Comes without a scheme. */
  src?: string | null
  isOrg?: boolean | null
}

/** The profile's photo, with the way to change it. */
export function Avatar({src, isOrg}: Props) {
  const styles = useStyleSheet(styleSheet)
  const dispatch = useAppDispatch()
  const isUploading = useAtomValue(avatarIsUploadingAtom)
  const sheet = useLinkedSheet(ACTION_MODAL_CHANGE_AVATAR)
  // Stands in when src is null, undefined or empty.
  const placeholder = isOrg ? R.images.companyAvatarPlaceholder : R.images.avatarPlaceholder

  function change() {
    ProfileHeadInfoAnalytics.ProfileAvatarChangeClick()
    sheet.open()
  }

  function upload(file: FilePart) {
    // The sheet doesn't close itself after a choice, so it is done here, before the upload starts.
    sheet.close()
    // Not awaited: the thunk catches a failed upload itself and offers the retry.
    void dispatch(sendProfileAvatar(file))
  }

  return (
    <View testID="profile_avatar" style={styles.box}>
      {isUploading ? (
        <CustomActivityIndicator transparent size="small" color="darkblue" />
      ) : (
        <>
          <Image source={src ? {uri: appendProtocol(src)} : placeholder} style={styles.photo} />
          <View style={styles.corner}>
            <NativeButton secondary accessibilityLabel="Изменить фото" style={styles.change} onPress={change}>
              <Icon16Camera />
            </NativeButton>
          </View>
        </>
      )}
      <AvatarRequirement isVisible={sheet.isVisible} onClose={sheet.close} onImageChosen={upload} />
    </View>
  )
}

/**
 * The photo has square corners of its own; the box rounds them by clipping.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  box: {width: 112, height: 150, borderRadius: radii.s, overflow: 'hidden', backgroundColor: colors.g250},
  photo: {width: '100%', height: '100%'},
  corner: {position: 'absolute', right: spaces[1], bottom: spaces[1], opacity: 0.6},
  change: {width: 32, height: 32, paddingHorizontal: 0, borderRadius: radii.xs},
}))
