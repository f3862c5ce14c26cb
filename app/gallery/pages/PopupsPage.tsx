/*
 * Shows context menus, popups, a permission prompt and notifications. Most overlays take their
 * visibility from Opener, whose render function gets a shown flag and a hide callback, and they
 * call hide when dismissed. The context menu keeps its own flag instead, since both the menu and
 * its options change it. The banner delays hide on a press until its exit animation is over.
 */
import {useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Avatar} from '~/shared/ui/uikit/components/Avatar/Avatar'
import {Button} from '~/shared/ui/uikit/components/Button/Button'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {
  ContextMenuModal,
  Notification,
  NotificationAnimation,
  type NotificationAnimationRef,
  NotificationGestures,
  PermissionError,
  PermissionPopup,
  Popup,
} from '~/shared/ui/uikit/exports/overlays'
import {Icon16Message, Icon24DotsHorizontal, Icon24Message} from '~/shared/ui/uikit/icons'
import {light} from '~/shared/ui/uikit/tokens/colors'
import {Opener} from '../Opener'
import {Specimen} from '../Specimen'

const MESSAGE =
  'Здравствуйте! Сможете приехать завтра после шести? Смеситель я уже купила, нужно снять старый, поставить новый и заодно посмотреть, отчего подтекает сифон.'

/**
 * A press and a swipe leave by different routes. The press waits for the promise of
 * runExitAnimation before calling onGone, because onGone unmounts the banner and an earlier call
 * would cut the animation short. The swipe calls onGone directly.
 */
function Banner({onGone}: {onGone: () => void}) {
  // While this is null, the optional chain in the press handler skips the whole expression, the
  // then included.
  const animation = useRef<NotificationAnimationRef>(null)
  return (
    <NotificationGestures onPress={() => animation.current?.runExitAnimation().then(onGone)} onSwipe={onGone}>
      <NotificationAnimation ref={animation}>
        <Notification text="Нажмите или смахните вверх" />
      </NotificationAnimation>
    </NotificationGestures>
  )
}

/**
 * The menu is controlled: it gets isOpen and reports changes through setOpen, while an option
 * closes it by setting false itself. Each instance has its own state, so the left and right menus
 * open independently.
 */
function Menu({side}: {side: 'left' | 'right'}) {
  const [isOpen, setOpen] = useState(false)
  // The title doubles as the key, so titles must not repeat.
  const options = ['Пожаловаться', 'Скрыть заказ'].map(title => (
    <Typography key={title} color="textInvertedPrimary" style={styles.option} onPress={() => setOpen(false)}>
      {title}
    </Typography>
  ))
  return (
    <ContextMenuModal
      options={options}
      horizontalPosition={side}
      isOpenExternal={isOpen}
      onOpenPress={setOpen}
      hitRadius={8}
    >
      <Icon24DotsHorizontal color={light.textPrimary} />
    </ContextMenuModal>
  )
}

/**
 * The map draws Popup twice, as a card and then full screen; the flag is made a string because a
 * boolean isn't a valid key type. For the card, image comes out as false, so no avatar is drawn.
 * PermissionPopup gets no visible prop here: the shown flag picks the camera or the none member of
 * PermissionError, so hiding means going back to none.
 */
export default function PopupsPage() {
  return (
    <>
      <Specimen title="ContextMenuModal">
        <View style={styles.anchors}>
          <Menu side="left" />
          <Menu side="right" />
        </View>
      </Specimen>
      <Specimen title="Popup, PermissionPopup">
        {[false, true].map(fullScreen => (
          <Opener key={String(fullScreen)} title={fullScreen ? 'До краёв экрана' : 'Карточка'}>
            {(isShown, hide) => (
              <Popup
                visible={isShown}
                fullScreen={fullScreen}
                image={fullScreen && <Avatar circled />}
                title="Заказ уже забрали"
                subtitle="Клиент выбрал другого специалиста"
                buttons={<Button onPress={hide}>Понятно</Button>}
                onClose={hide}
              />
            )}
          </Opener>
        ))}
        <Opener title="Доступ к камере">
          {(isShown, hide) => (
            <PermissionPopup
              errorState={PermissionError[isShown ? 'camera' : 'none']}
              onAllow={hide}
              onDismiss={hide}
            />
          )}
        </Opener>
      </Specimen>
      <Specimen title="Notification">
        <Notification text={MESSAGE} status="сейчас" />
        <Notification
          title="Новый заказ"
          text="Замена смесителя, до 3 000 ₽"
          status="12:40"
          icon={<Icon24Message color={light.decorMono6} />}
        />
        <View>
          <Notification
            stack
            topIcon={<Icon16Message color={light.decorMono6} />}
            topText="Новое сообщение по заказу «Замена смесителя»"
            status="сейчас"
            avatar={<Avatar size="s" circled />}
            title="Анна"
            text={MESSAGE}
          />
        </View>
        <Opener title="Показать уведомление">{(isShown, hide) => isShown && <Banner onGone={hide} />}</Opener>
      </Specimen>
    </>
  )
}

/**
 * space-between pushes the two menus to opposite edges, so each horizontalPosition is seen at its
 * own side.
 */
const styles = StyleSheet.create({
  anchors: {flexDirection: 'row', justifyContent: 'space-between'},
  option: {paddingHorizontal: 16, paddingVertical: 12},
})
