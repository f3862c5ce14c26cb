import {useConditionalEffectOnce} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {View} from 'react-native'
import {
  isLoadingSumSubApplicantDataAtom,
  type ProfileHeadInfo,
  ProfileHeadInfoAnalytics,
} from '~/entities/ke-profile-entity'
import {navigateToSumSubScreen} from '~/modules/auth'
import type {FilePart} from '~/platform/http/contract'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {NativeButton, NativeButtonSize, switchModal, Text, Typography} from '~/shared/ui/uikit-rke'
import {AvatarRequirement} from '../avatar/AvatarRequirement'
import {sendProfileAvatar} from '../avatar/sendProfileAvatar'
import {ModalBadAvatar, ModalIncorrectFullName} from './mismatchSheets'

const PASSPORT_VERIFICATION_BUTTON_LOCATOR = 'passport_verification_button'

const PASSED = 1

type Verification = NonNullable<ProfileHeadInfo['sumsubVerification']>

/** Stands above the head until the passport has been checked. */
export function PassportVerification({data}: {data?: Verification | null}) {
  const pending = data && data.verificationState !== PASSED ? data : undefined

  useConditionalEffectOnce(
    () =>
      pending &&
      ProfileHeadInfoAnalytics.ProfileVerificationShow({verification_status: pending.verificationState}),
    pending,
  )

  return pending && <VerificationNotice {...pending} />
}

function VerificationNotice({verificationState, title, subtitle, button, fullNameInSumsub}: Verification) {
  const styles = useStyleSheet(styleSheet)
  const dispatch = useAppDispatch()
  const isStarting = useAtomValue(isLoadingSumSubApplicantDataAtom)
  const [sheet, setSheet] = useState<'name' | 'badPhoto' | 'newPhoto' | null>(null)
  const close = () => setSheet(null)

  function resolve() {
    ProfileHeadInfoAnalytics.ProfileVerificationClick({verification_status: verificationState})
    if (button?.action === 'ACTION_MODAL_BAD_AVATAR') setSheet('badPhoto')
    else if (button?.action === 'ACTION_MODAL_INCORRECT_FULLNAME' && fullNameInSumsub) setSheet('name')
    else void dispatch(navigateToSumSubScreen())
  }

  function upload(file: FilePart) {
    void dispatch(sendProfileAvatar(file))
    close()
  }

  return (
    <>
      <View style={styles.card}>
        {!!title?.text && <Text style={Typography.title.m.bold}>{title.text}</Text>}
        {!!subtitle?.text && <Text style={styles.subtitle}>{subtitle.text}</Text>}
        {button && (
          <View style={styles.buttonRow}>
            <NativeButton
              testID={PASSPORT_VERIFICATION_BUTTON_LOCATOR}
              size={NativeButtonSize.SMALL}
              text={button.text ?? ''}
              disabled={isStarting}
              style={styles.button}
              onPress={resolve}
            />
          </View>
        )}
      </View>
      {!!fullNameInSumsub && (
        <ModalIncorrectFullName
          isVisible={sheet === 'name'}
          fullNameInSumsub={fullNameInSumsub}
          onClose={close}
        />
      )}
      <ModalBadAvatar
        isVisible={sheet === 'badPhoto'}
        onClose={close}
        onSubmit={() => switchModal(close, () => setSheet('newPhoto'))}
      />
      <AvatarRequirement isVisible={sheet === 'newPhoto'} onClose={close} onImageChosen={upload} />
    </>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}, currentBreakpoint}) => ({
  card: {
    marginTop: spaces[2],
    padding: spaces[currentBreakpoint === 's' ? 4 : 6],
    borderRadius: radii.m,
    backgroundColor: colors.g100,
  },
  subtitle: {marginTop: spaces[2]},
  buttonRow: {flexDirection: 'row', marginTop: spaces[5]},
  button: {backgroundColor: colors.g500},
}))
