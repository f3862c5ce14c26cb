/*
 * Shows a sheet with the demands on a profile photo and two ways to supply one, the gallery and
 * the camera. Both buttons open a picker with cropping and pass its answer through one helper,
 * which drops an empty answer and hands a converted file to the parent. Visibility belongs to the
 * parent as well: choosing a photo doesn't close the sheet by itself, so the parent has to do that
 * in onImageChosen.
 */
import {NBSP} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {Image, View} from 'react-native'
import {ImageCrop} from '~/entities/ke-forms'
import {profileAtom} from '~/entities/ke-profile-entity'
import {Notice} from '~/entities/notice'
import type {FilePart} from '~/platform/http/contract'
import type {PickedPhoto} from '~/platform/photoPicker/contract'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {responseToFile} from '~/shared/ui/uikit/components/ImagePickers/pickedFile'
import {ActionsBar, ModalShutter, R, Text, Typography} from '~/shared/ui/uikit-rke'
import {Verdict} from './Verdict'

/**
 * The no-break spaces here and in the lists below tie a short word or a number to what follows it,
 * so that a line doesn't break between them.
 */
const NEW_CHECK_WARNING = `После замены фото мы${NBSP}можем попросить заново пройти проверку паспорта.`

const GOOD_PHOTO = [
  'На фото изображены вы;',
  'лицо видно полностью;',
  `размер фото не меньше 100${NBSP}х${NBSP}200 пикселей.`,
]

const BAD_PHOTO = [
  'На фото вы в затемнённых очках или головном уборе;',
  'в кадре есть посторонние люди;',
  `на фото есть надписи или${NBSP}картинки;`,
  'на фото есть сигареты, алкоголь, люди без одежды;',
  'это не ваше фото.',
]

/**
 * Points by which a portrait slides over the one to its left. Three portraits of 66 points thus
 * take 66 + 56 + 56 = 178 points instead of 198.
 */
const OVERLAP = 10

interface Props {
  isVisible: boolean
  onClose(): void
  onImageChosen(file: FilePart): void
}

/** Tells what a profile's photo must be like, and takes one. It stays open when the picker gives nothing. */
export function AvatarRequirement({isVisible, onClose, onImageChosen}: Props) {
  const styles = useStyleSheet(styleSheet)
  // Undefined while the atom holds no profile, and the warning about a new passport check is then
  // left out.
  const isVerified = useAtomValue(profileAtom)?.isVerified

  // Takes undefined as well, so that both buttons can pass on the picker's answer unchecked; the
  // conversion runs only for a real photo.
  const take = (photo?: PickedPhoto) => photo && onImageChosen(responseToFile(photo))

  const buttons = (
    <ActionsBar
      isGradientEnabled={false}
      isSafeAreaEnabled={false}
      avoidsKeyboard={false}
      containerStyles={styles.buttons}
      acceptConfig={{
        title: 'Выбрать из галереи',
        containerStyle: styles.gallery,
        style: styles.galleryButton,
        // The gallery answers with a list, of which the first photo counts. An empty list gives
        // undefined here, which the helper ignores.
        onClick: async () => take((await ImageCrop.launchImageLibrary({isCropped: true}))[0]),
      }}
      declineConfig={{
        icon: R.images.camera,
        iconLabel: 'Сделать фото',
        iconStyle: styles.cameraIcon,
        style: styles.cameraButton,
        // The camera answers with a single photo, not a list, so there is no index to take.
        onClick: async () => take(await ImageCrop.launchCamera({isCropped: true})),
      }}
    />
  )

  // The buttons go in as the footer, apart from the examples and rules that make up the sheet's
  // content.
  return (
    <ModalShutter
      title="Каким должно быть фото"
      scrollContent
      isVisible={isVisible}
      footer={buttons}
      onClose={onClose}
    >
      <View style={styles.content}>
        {isVerified && <Notice type="error" message={NEW_CHECK_WARNING} />}
        <Examples />
        <Rules isGood title="Фото подойдёт" lines={GOOD_PHOTO} />
        <Rules isGood={false} title="Фото не подойдёт" lines={BAD_PHOTO} />
      </View>
    </ModalShutter>
  )
}

/**
 * One fitting portrait stands beside three unfitting ones that share a verdict. Later siblings are
 * drawn over earlier ones, so each overlapping portrait covers the right edge of its neighbour,
 * and the border keeps the two apart.
 */
function Examples() {
  const styles = useStyleSheet(styleSheet)
  const {avatarExample1, avatarExample2, avatarExample3, avatarExample4} = R.images
  return (
    <View style={styles.examples}>
      <View style={styles.example}>
        <Image source={avatarExample1} style={styles.portrait} />
        <Verdict isGood text="Подходит" textStyle={Typography.caption.m.regular} />
      </View>
      <View style={styles.example}>
        <View style={styles.row}>
          <Image source={avatarExample2} style={[styles.portrait, styles.framed]} />
          <Image source={avatarExample3} style={[styles.portrait, styles.framed, styles.overlapping]} />
          <Image source={avatarExample4} style={[styles.portrait, styles.framed, styles.overlapping]} />
        </View>
        <Verdict isGood={false} text="Не подходит" textStyle={Typography.caption.m.regular} />
      </View>
    </View>
  )
}

/**
 * A heading with a tick or a cross, then its lines. Each line is its own key, so a list must not
 * hold the same text twice.
 */
function Rules({isGood, title, lines}: {isGood: boolean; title: string; lines: string[]}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.rules}>
      <Verdict isGood={isGood} text={title} textStyle={Typography.body.m.bold} />
      {lines.map(line => (
        <ListItem key={line} title={line} />
      ))}
    </View>
  )
}

/**
 * The dash is a drawn bar beside the text, so the further rows of a long line start under its
 * first word and not under the dash.
 */
function ListItem({title}: {title: string}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.row}>
      <View style={styles.dash} />
      <Text style={styles.line}>{title}</Text>
    </View>
  )
}

/**
 * The dash takes 3 + 10 + 11 = 24 points with its side margins, which is how far the text of each
 * rule is indented. The negative margin of the overlapping style is what pulls a portrait to the
 * left.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  content: {gap: spaces[4], paddingHorizontal: spaces[3]},
  row: {flexDirection: 'row'},
  examples: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: spaces[4],
    borderRadius: radii.xxs,
    backgroundColor: colors.g200,
  },
  example: {alignItems: 'center', gap: spaces[2]},
  portrait: {width: 66, height: 88, borderRadius: radii.xs},
  framed: {borderWidth: 2, borderColor: colors.g100},
  overlapping: {marginLeft: -OVERLAP},
  rules: {gap: spaces[2]},
  dash: {width: 10, height: 2, marginTop: 9, marginLeft: 3, marginRight: 11, backgroundColor: colors.g400},
  line: {flex: 1},
  buttons: {flexDirection: 'row-reverse', gap: spaces[2]},
  gallery: {flex: 1},
  galleryButton: {marginLeft: 0},
  cameraButton: {height: 40},
  cameraIcon: {width: 20, height: 18},
}))
