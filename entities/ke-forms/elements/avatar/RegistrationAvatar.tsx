import {useMount} from '@vandro/hooks'
import {loadAnew} from '@vandro/ke-common/loading/queryCache'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {appendProtocol, noop} from '@vandro/utils'
import {useState} from 'react'
import {Pressable, View} from 'react-native'
import {photoPicker} from '~/platform/photoPicker'
import type {PickedPhoto} from '~/platform/photoPicker/contract'
import {
  Avatar,
  Button,
  createStyleSheet,
  Loader,
  showToast,
  useModalSheet,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {responseToFile} from '~/shared/ui/uikit/components/ImagePickers/pickedFile'
import {ElementList, type ElementProps} from '../../body/formContext'
import {reportFailure} from '../../failures'
import {usePlace} from '../../state/stepContext'
import {AVATAR_PHOTO, AvatarModal} from './AvatarModal'
import {useKeProfileAvatarStepQuery} from './avatarStep.generated'

const REFUSAL_TOAST_MS = 5000

const loadAvatarRegistration = apiV2RequestCreator('loadAvatarRegistration')

/** The profile's photo or logo. A new one goes to the server at once, and not with the step. */
export function RegistrationAvatar({element}: ElementProps) {
  const styles = useStyleSheet(styleSheet)
  const {step} = usePlace()
  const sheet = useModalSheet()
  const {data} = useKeProfileAvatarStepQuery(undefined)
  const {isOrg, avatar} = data?.me?.profile ?? {}
  const [isUploading, setIsUploading] = useState(false)

  async function upload(photo: PickedPhoto) {
    setIsUploading(true)
    try {
      const answer = await loadAvatarRegistration(
        {new_registration: '1'},
        {key: 'avatar', data: responseToFile(photo)},
      )
      if (!answer) throw new Error('The answer has no data')
      const refusal = answer.errors?.[0]
      if (refusal) showToast(refusal.message, {design: 'danger', duration: REFUSAL_TOAST_MS})
    } catch (error) {
      reportFailure('Failed to upload the avatar', error)
    }
    void loadAnew({queryKey: useKeProfileAvatarStepQuery.getKey(undefined)})
    setIsUploading(false)
  }
  const take = (photo: PickedPhoto) => step.waitFor(upload(photo))

  // A registration goes on where it was, also when the system has ended the app behind the camera.
  useMount(() => {
    photoPicker.lostPhotos(AVATAR_PHOTO).then(([photo]) => photo && take(photo), noop)
  })

  return (
    <>
      <ElementList elements={element.elements} />
      <View style={styles.column}>
        <Pressable role="button" aria-label="Фото анкеты" onPress={sheet.open}>
          <Avatar size="xl" source={avatar ? {uri: appendProtocol(avatar)} : null} />
          {isUploading && (
            <View style={styles.loader}>
              <Loader color="g500" />
            </View>
          )}
        </Pressable>
        <Button variant="tertiary" size="s" onPress={sheet.open}>
          Прикрепить фото
        </Button>
      </View>
      <AvatarModal sheet={sheet} isOrganization={!!isOrg} onImageChosen={take} />
    </>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  column: {alignItems: 'center', gap: spaces[3], marginTop: spaces[8]},
  loader: {position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center'},
}))
