/*
 * Feeds fixed data to the two renderers of compound content, CompoundText for a run of inline
 * parts and CompoundView for a block of rows. Both samples are built once, when the module loads.
 */
import {Asset} from 'expo-asset'
import {type CompoundBlock, CompoundText, type CompoundTextPart, R} from '~/shared/ui/uikit-rke'
import {CompoundView} from '~/shared/ui/uikit-rke/compound/CompoundView'
import {Specimen} from '../Specimen'

/**
 * Wraps a plain string as a list with a single TEXT part, the shape that value has in the rows
 * below.
 */
const words = (text: string) => [{type: 'TEXT', text}]

/**
 * The spaces beside the icon belong to the neighbouring texts. The icon's src is a string, so the
 * bundled image is first turned into its uri.
 */
const PARTS: CompoundTextPart[] = [
  {type: 'TEXT', text: 'Отклик стоит 120 ₽ '},
  {type: 'ICON', src: Asset.fromModule(R.images.icStar).uri, width: 16, height: 16},
  {type: 'TEXT', text: ' Если клиент его не откроет, деньги вернутся. '},
  {type: 'LINK', text: 'Правила возврата', href: 'https://example.com/refunds'},
]

const BLOCK: CompoundBlock = {
  background: 'g200',
  items: [
    {type: 'DESCRIPTION', descriptionType: 'POSITIVE', value: words('Вы откликнетесь первым')},
    {type: 'PARAM', label: 'Место в списке', valueType: 'POSITIVE', value: words('1 из 5')},
    {type: 'SEPARATOR'},
    {type: 'DESCRIPTION', descriptionType: 'NEGATIVE', value: words('Ваша цена выше, чем у других')},
    {type: 'PARAM', label: 'Ваша цена', valueType: 'NEGATIVE', value: words('4 000 ₽')},
    {type: 'PARAM', label: 'Средняя цена', valueType: 'DEFAULT', value: words('2 500 ₽')},
    {type: 'DESCRIPTION', descriptionType: 'DEFAULT', value: words('По откликам за последний месяц')},
    {type: 'LINK', label: 'Вся статистика', linkTitle: 'Статистика', href: 'https://example.com/statistics'},
  ],
}

/**
 * The same parts are drawn three times, so the differences come from newLink and isSingleLine
 * alone.
 */
export default function OlderCompoundPage() {
  return (
    <>
      <Specimen title="CompoundText">
        <CompoundText parts={PARTS} />
        <CompoundText parts={PARTS} newLink />
        <CompoundText parts={PARTS} isSingleLine />
      </Specimen>
      <Specimen title="CompoundView">
        <CompoundView block={BLOCK} />
      </Specimen>
    </>
  )
}
