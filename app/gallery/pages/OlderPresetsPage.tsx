/*
 * Renders a gallery screen of preset list items from uikit-rke, grouped under Specimen headings.
 * The page is static: its props are literals, its handlers are noop, and it holds no state. Two
 * module constants feed it, one bundled picture whose uri serves the education, album and photo
 * previews, and a station list for the metro preset. Neighbouring items of one preset differ by a
 * few flags, which lets its variants be compared side by side.
 */
import {noop} from '@vandro/utils'
import {Asset} from 'expo-asset'
import {R} from '~/shared/ui/uikit-rke'
import {
  EducationItemPreset,
  ExactGeoPointItemPreset,
  MetroListItemPreset,
  PaymentItemPreset,
  ServiceItemPreset,
  TextItemPreset,
  WideAlbumListItemPreset,
  WidePhotoListItemPreset,
} from '~/shared/ui/uikit-rke/presets'
import {Specimen} from '../Specimen'

/**
 * Asset.fromModule turns the bundled image module into an expo Asset, and its uri is a plain
 * string that fits wherever a preset takes an address. This runs once on import, so re-renders
 * don't resolve it again.
 */
const {uri} = Asset.fromModule(R.images.avatarExample1)

/**
 * Three shapes of lineColors: two filled lines, one outlined line, and an empty array for a
 * station that has no line colours.
 */
const STATIONS = [
  {id: 1, title: 'Киевская', lineColors: [{fillColor: '#0078BE'}, {fillColor: '#8D5B2D'}]},
  {id: 2, title: 'Лужники', lineColors: [{outlineColor: '#E42313'}]},
  {id: 3, title: 'Одинцово', lineColors: []},
]

/**
 * The second education item sets showImage with an empty imageSource, so the picture slot is on
 * but has no uri to load; the next two use the bundled uri. The sample text runs to about 70
 * characters against a collapseAfter of 40. Payment amounts are plain numbers with the currency
 * passed apart, and needArithmeticSign is tried on both 12000 and -300.
 */
export default function OlderPresetsPage() {
  return (
    <>
      <Specimen title="EducationItemPreset">
        <EducationItemPreset
          title="Педагогический университет, факультет математики и информатики"
          description="2012–2017"
          onPress={noop}
        />
        <EducationItemPreset title="Диплом" description="Без фото" showImage imageSource={{}} />
        <EducationItemPreset
          title="Сертификат"
          description="На проверке"
          showImage
          imageSource={{uri}}
          isOnReview
        />
        <EducationItemPreset
          title="Грамота"
          description="Скрыта"
          showImage
          imageSource={{uri}}
          invisibleToUsers
        />
      </Specimen>
      <Specimen title="ExactGeoPointItemPreset, MetroListItemPreset">
        <ExactGeoPointItemPreset
          iconType="home"
          title="Лесная улица, 5"
          description="Дом"
          manyActionsPress={noop}
        />
        <ExactGeoPointItemPreset iconType="pin" title="Садовая улица, 12" description="Мастерская" />
        <MetroListItemPreset items={STATIONS} />
      </Specimen>
      <Specimen title="ServiceItemPreset, TextItemPreset">
        <ServiceItemPreset
          title="Математика"
          price="1 500 ₽ / 60 мин"
          description="Готовлю к экзаменам"
          isBold
          isSpecifiedPrice
        />
        <ServiceItemPreset title="Физика" price="Цена не указана" isAttention />
        <ServiceItemPreset title="Химия" price="900 ₽" isBlocked />
        <TextItemPreset
          text="Преподаю двенадцать лет. Объясняю спокойно и столько раз, сколько нужно."
          collapseAfter={40}
        />
      </Specimen>
      <Specimen title="PaymentItemPreset">
        <PaymentItemPreset
          type="commission"
          title="Ремонт крана"
          description="До 12 марта"
          money={1500}
          currency="₽"
          onPress={noop}
        />
        <PaymentItemPreset
          type="transaction"
          title="Пополнение"
          description="3 марта"
          money={12000}
          bonus={50}
          currency="₽"
          needArithmeticSign
        />
        <PaymentItemPreset
          type="refusal"
          title="Отказ от заказа"
          description="1 марта"
          money={-300}
          currency="₽"
          needArithmeticSign
        />
      </Specimen>
      <Specimen title="WideAlbumListItemPreset, WidePhotoListItemPreset">
        <WideAlbumListItemPreset
          albums={[
            {title: 'Кухни', description: '12 фото', previewUrl: uri},
            {title: 'Ванные', previewUrl: uri},
          ]}
          enableOverlayOnLastAlbum
        />
        <WidePhotoListItemPreset photos={[{url: uri}, {url: uri}, {url: uri}]} enableOverlayOnLastPhoto />
      </Specimen>
    </>
  )
}
