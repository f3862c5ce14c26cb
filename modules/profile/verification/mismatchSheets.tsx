import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NBSP} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import type {PropsWithChildren} from 'react'
import {Image, View} from 'react-native'
import {setPrepViewModeration} from '~/entities/interface-data'
import {
  EDIT_NAME_CODE,
  getAvatarSource,
  loadProfile,
  profileScreenAtom,
  reloadProfileItems,
  SettingsProfileService,
} from '~/entities/ke-profile-entity'
import {alert} from '~/platform/alert'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {ActionsBar, DEFAULT_BORDER_RADIUS, ModalShutter, Text, Typography} from '~/shared/ui/uikit-rke'
import {Verdict} from '../avatar/Verdict'

const WE_NOTICED = `Мы${NBSP}проверили ваш документ и${NBSP}заметили, что`

interface SheetProps {
  isVisible: boolean
  onClose(): void
}

export function ModalIncorrectFullName({
  fullNameInSumsub,
  ...sheet
}: SheetProps & {fullNameInSumsub: string}) {
  const styles = useStyleSheet(styleSheet)
  const dispatch = useAppDispatch()
  const nameInProfile = useAtomValue(profileScreenAtom)?.name
  const [save] = useRetriedSave(
    async (name: string) => {
      const answer = await SettingsProfileService.saveProfileItem(EDIT_NAME_CODE, name)
      if (answer?.error) return alert.show({title: 'Не удалось обновить ФИО', message: answer.error})
      void dispatch(loadProfile())
      // The badge of the profile tab counts the name that didn't pass.
      void dispatch(setPrepViewModeration(EDIT_NAME_CODE))
    },
    EDIT_NAME_CODE,
    {reload: reloadProfileItems},
  )

  function submit() {
    sheet.onClose()
    save(fullNameInSumsub)
  }

  return (
    <MismatchSheet
      {...sheet}
      finding={`${WE_NOTICED} ФИО в${NBSP}документе и${NBSP}в${NBSP}анкете не${NBSP}совпадают.`}
      advice={`Чтобы завершить проверку документа, замените ФИО в${NBSP}анкете как в${NBSP}документе.`}
      buttonText="Обновить ФИО"
      onSubmit={submit}
    >
      <View style={styles.inset}>
        <Verdict isGood text={fullNameInSumsub} textStyle={Typography.body.m.bold} />
        <Text style={styles.caption}>В паспорте</Text>
      </View>
      <View style={styles.inset}>
        <Verdict isGood={false} text={nameInProfile} textStyle={Typography.body.m.bold} />
        <Text style={styles.caption}>В анкете</Text>
      </View>
    </MismatchSheet>
  )
}

export function ModalBadAvatar(props: SheetProps & {onSubmit(): void}) {
  const styles = useStyleSheet(styleSheet)
  const screen = useAtomValue(profileScreenAtom)
  return (
    <MismatchSheet
      {...props}
      finding={`${WE_NOTICED} фото в${NBSP}вашей анкете не${NBSP}похоже на${NBSP}фото в${NBSP}документе.`}
      advice="Чтобы завершить проверку документа, загрузите другое фото."
      buttonText="Загрузить другое фото"
    >
      <View style={styles.panel}>
        <Image source={getAvatarSource(screen)} style={styles.photo} />
        <Verdict isGood={false} text="Не подходит" textStyle={styles.verdict} />
      </View>
    </MismatchSheet>
  )
}

interface MismatchProps extends SheetProps, PropsWithChildren {
  finding: string
  advice: string
  buttonText: string
  onSubmit(): void
}

/** Says how the profile differs from the passport, shows it, and offers the remedy. */
function MismatchSheet({finding, advice, buttonText, onSubmit, children, ...sheet}: MismatchProps) {
  const styles = useStyleSheet(styleSheet)
  const button = (
    <ActionsBar
      isGradientEnabled={false}
      isSafeAreaEnabled={false}
      avoidsKeyboard={false}
      acceptConfig={{title: buttonText, onClick: onSubmit}}
    />
  )
  return (
    <ModalShutter {...sheet} title={`Паспорт не${NBSP}прошёл проверку`} footer={button}>
      <View style={styles.content}>
        <Text style={styles.inset}>{finding}</Text>
        {children}
        <Text style={styles.inset}>{advice}</Text>
      </View>
    </ModalShutter>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  content: {gap: spaces[4]},
  inset: {paddingHorizontal: spaces[3]},
  caption: {...Typography.caption.m.regular, marginLeft: spaces[6], color: colors.g450},
  panel: {alignItems: 'center', gap: spaces[2], padding: spaces[4], backgroundColor: colors.g200},
  photo: {width: 90, height: 120, borderRadius: DEFAULT_BORDER_RADIUS},
  verdict: {fontSize: 10, lineHeight: 16},
}))
