/*
 * Shows the display components of uikit-rke: text styles, badges, tags, loaders, an accordion,
 * diagrams and banners. The page holds no state, and the close handlers it passes are noop, so
 * pressing a close button removes nothing here. Anything that moves or opens does so through the
 * component's own state.
 */
import {noop} from '@vandro/utils'
import {Image, StyleSheet, View} from 'react-native'
import {
  Accordion,
  AnimatedDots,
  BADGE_SIZE_ENUM,
  Badge,
  Chevron,
  CustomActivityIndicator,
  Divider,
  InfoBlock,
  LoadingMoreForListing,
  ProfileStatsDiagram,
  ProfileStatsDiagramSize,
  R,
  Tag,
  Text,
  Timer,
} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {Banner} from '~/shared/ui/uikit-rke/layout/Banner'
import {InfoLabel} from '~/shared/ui/uikit-rke/layout/InfoLabel'
import {Specimen} from '../Specimen'

/**
 * The badge row walks BADGE_SIZE_ENUM in its declared order and uses the position as the number.
 * Positions 0 and 1 get undefined, position 2 shows 2, position 3 would show 3, and so on. The
 * rule therefore depends on the two smallest sizes being declared first: a new size put before
 * them would move a number into a dot.
 */
export default function OlderMarksPage() {
  // Nested Text elements in the first sample are inline parts of the sentence around them, which
  // is why the spaces and the comma sit between the tags. Several samples differ in one respect
  // only, so that its effect stands out: the two TML_LEVEL diagrams differ in level, size, subtext
  // and isBlocked, but the first two diagrams share both level and size. CustomActivityIndicator
  // gets modal={false} so that it is not asked to act as a modal over the page.
  return (
    <>
      <Specimen title="Text">
        <Text hXL>Заказы</Text>
        <Text h1>Ремонт квартиры</Text>
        <Text header18>Пожелания клиента</Text>
        <Text>
          Обычный, <Text bold>жирный</Text>, <Text link>ссылка</Text> и <Text small13>мелкий</Text>
        </Text>
      </Specimen>
      <Specimen title="Badge, Chevron, Timer" inRow>
        <View style={styles.grey}>
          {/* The two smallest are dots, without room for a number. */}
          {Object.values(BADGE_SIZE_ENUM).map((size, place) => (
            <Badge key={size} size={size} badgeValue={place > 1 ? place : undefined} />
          ))}
          <Badge badgeValue="99+" />
          <Badge badgeValue={7} isSquare withBorder={false} backgroundColor={COLORS.blue500} />
          <Badge badgeIcon={R.images.icError} />
        </View>
        <Chevron />
        <Chevron size={12} />
        <Timer seconds={90} />
      </Specimen>
      <Specimen title="Tag" inRow>
        <Tag id={1} name="математика" />
        <Tag id={2} name="физика" removable />
        <Tag id={3} name="срочно" icon={R.images.icClockGreen} removable />
      </Specimen>
      <Specimen title="AnimatedDots, CustomActivityIndicator, LoadingMoreForListing" inRow>
        <AnimatedDots />
        <AnimatedDots size="large" dotCount={4} />
        <CustomActivityIndicator modal={false} transparent />
        <View style={styles.list}>
          <LoadingMoreForListing isLoading />
        </View>
      </Specimen>
      <Specimen title="Accordion, Divider">
        <Accordion header={<Text bold>Как считается комиссия</Text>}>
          <Text>
            Комиссия зависит от стоимости заказа и списывается после того, как клиент оплатит работу.
          </Text>
        </Accordion>
        <Divider />
      </Specimen>
      <Specimen title="ProfileStatsDiagram" inRow>
        <ProfileStatsDiagram
          type="ZAYAVKA_COUNT"
          level={3}
          text="3 из 10"
          size={ProfileStatsDiagramSize.SMALL}
        />
        <ProfileStatsDiagram
          type="TML_LEVEL"
          level={3}
          text="3"
          size={ProfileStatsDiagramSize.SMALL}
          isBlocked
        />
        <ProfileStatsDiagram
          type="TML_LEVEL"
          level={5}
          text="5"
          subtext="уровень"
          size={ProfileStatsDiagramSize.BIG}
        />
      </Specimen>
      <Specimen title="InfoBlock">
        <InfoBlock
          backgroundColor={COLORS.warning100}
          iconComponent={<Image source={R.images.icInfoBlack} />}
          title="Анкета на проверке"
          description="Обычно это занимает не больше одного рабочего дня."
          buttonLabel="Подробнее"
          onPressClose={noop}
        />
        <InfoBlock backgroundColor={COLORS.g200} description="Без заголовка и отступов" withoutBorders />
      </Specimen>
      <Specimen title="InfoLabel">
        <InfoLabel
          icon={R.images.icInfoRed}
          text="Выберите хотя бы один тип уведомлений"
          textColor={COLORS.error500}
          backgroundColor={COLORS.error100}
        />
      </Specimen>
      <Specimen title="Banner">
        <Banner variant="DARK" title="Пригласите коллегу" caption="И получите бонус" onClose={noop} />
        <Banner variant="PURPLE" title="Пригласите коллегу" buttonText="Пригласить" />
        <Banner
          variant="LIGHT"
          isFullWidthContent
          title="Пригласите коллегу"
          buttonText="Пригласить"
          secondaryButtonText="Условия"
        />
      </Specimen>
    </>
  )
}

/**
 * The list box has a fixed width and height, so the space around LoadingMoreForListing does not
 * depend on what the loader measures. The grey row sets its own direction and gap because its
 * badges are children of this View and not of the Specimen.
 */
const styles = StyleSheet.create({
  grey: {flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8, backgroundColor: COLORS.g280},
  list: {width: 120, height: 70, backgroundColor: COLORS.g200},
})
