import {type ImageSourcePropType, View} from 'react-native'
import type {PickedPhoto} from '~/platform/photoPicker/contract'
import {
  Button,
  ButtonsGroup,
  createStyleSheet,
  Image,
  type ModalSheet,
  Typography,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {
  Icon16Check,
  Icon16XClose,
  Icon24CheckCircleSolid,
  Icon24XCloseCircleSolid,
} from '~/shared/ui/uikit/icons'
import {R} from '~/shared/ui/uikit-rke'
import {ImageCrop} from '../files/ImageCrop'
import {ElementModal} from '../sheets/ElementModal'
import {AVATAR_TEXTS} from './AVATAR_TEXTS'

const OVERLAP = 18

export const AVATAR_PHOTO = {isCropped: true, purpose: 'registrationAvatar'}

interface Props {
  sheet: ModalSheet
  isOrganization: boolean
  onImageChosen(photo: PickedPhoto): void
}

/** Tells what a good photo is, and takes one. It stays open when the picker gives nothing. */
export function AvatarModal({sheet, isOrganization, onImageChosen}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {INFO_TITLE, TIPS} = AVATAR_TEXTS[isOrganization ? 'ORGANIZATION' : 'PHYSICAL']

  function take(photo: PickedPhoto | undefined) {
    if (!photo) return
    sheet.close()
    onImageChosen(photo)
  }

  const buttons = (
    <ButtonsGroup flexDirection="column">
      {!isOrganization && (
        <Button variant="secondary" onPress={async () => take(await ImageCrop.launchCamera(AVATAR_PHOTO))}>
          Сделать фото
        </Button>
      )}
      <Button
        variant="primaryDark"
        onPress={async () => take((await ImageCrop.launchImageLibrary(AVATAR_PHOTO))[0])}
      >
        Выбрать из галереи
      </Button>
    </ButtonsGroup>
  )

  return (
    <ElementModal {...sheet.props} bottomBarContent={buttons}>
      <View style={styles.content}>
        <Typography font="HeadingS">{INFO_TITLE}</Typography>
        <ExamplesBlock />
        <TipsBlock ok title={TIPS.OK.TITLE} texts={TIPS.OK.TEXTS} />
        <TipsBlock ok={false} title={TIPS.NOT_OK.TITLE} texts={TIPS.NOT_OK.TEXTS} />
      </View>
    </ElementModal>
  )
}

function ExamplesBlock() {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const {avatarExample1, avatarExample2, avatarExample3, avatarExample4} = R.images

  const portrait = (source: ImageSourcePropType) => <Image source={source} style={styles.portrait} />
  const verdict = (text: string, backgroundColor: string) => (
    <>
      <Typography
        font="HeadingXXS"
        // The place under one portrait holds no larger one.
        maxFontSizeMultiplier={1}
        style={styles.verdict}
      >
        {text}
      </Typography>
      <View style={[styles.bar, {backgroundColor}]} />
    </>
  )

  return (
    <View style={styles.examples}>
      <View style={styles.good}>
        {portrait(avatarExample1)}
        {verdict('Подходит', colors.success500)}
      </View>
      <View style={styles.bad}>
        <View style={styles.fan}>
          <View style={styles.fanned}>{portrait(avatarExample4)}</View>
          <View style={[styles.fanned, styles.overlapping]}>{portrait(avatarExample3)}</View>
          <View style={[styles.fanned, styles.overlapping]}>{portrait(avatarExample2)}</View>
        </View>
        <View style={styles.underFan}>{verdict('Не подходит', colors.error500)}</View>
      </View>
    </View>
  )
}

function TipsBlock({ok, title, texts}: {ok: boolean; title: string; texts: string[]}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const ListMark = ok ? Icon16Check : Icon16XClose
  return (
    <View style={styles.tips}>
      <View style={styles.tip}>
        {ok ? (
          <Icon24CheckCircleSolid color={colors.success500} />
        ) : (
          <Icon24XCloseCircleSolid color={colors.error500} />
        )}
        <Typography font="HeadingXS">{title}</Typography>
      </View>
      {texts.map(text => (
        <View key={text} style={styles.tip}>
          <View style={styles.listMark}>
            <ListMark color={colors.g400} />
          </View>
          <Typography font="BodyM" style={styles.tipText}>
            {text}
          </Typography>
        </View>
      ))}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  content: {paddingHorizontal: spaces[6], paddingBottom: spaces[3]},
  examples: {flexDirection: 'row', paddingVertical: spaces[4]},
  good: {width: '25%'},
  bad: {width: '75%'},
  // From the right, so that each lies above its right-hand neighbour.
  fan: {flexDirection: 'row-reverse'},
  fanned: {width: '33.33%'},
  overlapping: {marginRight: -OVERLAP},
  underFan: {marginLeft: 2 * OVERLAP},
  portrait: {
    width: '100%',
    aspectRatio: 0.75,
    borderRadius: radii.l,
    borderWidth: 4,
    borderColor: colors.g100,
  },
  verdict: {marginTop: spaces[2], textAlign: 'center'},
  bar: {height: 4, marginTop: spaces[1], borderRadius: 2},
  tips: {paddingVertical: spaces[2]},
  tip: {flexDirection: 'row', alignItems: 'center', gap: spaces[2], paddingVertical: spaces[2]},
  listMark: {width: 24, alignItems: 'center'},
  tipText: {flex: 1},
}))
