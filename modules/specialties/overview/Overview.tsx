import {useMount, useWriteOnce} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {openPortal} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {handleDeepLink} from '~/entities/deep-links'
import {
  NotificationTypes,
  PROFILE_NOTIFICATION_ID,
  profileIdAtom,
  SpecialtiesAnalytics,
  useKePrepHideAnketaNotificationMutation,
} from '~/entities/ke-profile-entity'
import {
  type OverviewBlock,
  SpecialtiesBlockCode,
  type SpecialtiesNotice,
  type SpecialtiesOverview,
} from '~/entities/specialties'
import {SELECT_PINF_MODAL, SelectPinfModal} from '~/modules/settings'
import {TOKENS, useTheme} from '~/shared/ui/uikit'
import {Box} from '~/shared/ui/uikit/layout/Box'
import {InfoBlock} from '~/shared/ui/uikit-rke'
import {fetchSpecialtiesOverview} from './fetchSpecialtiesOverview'
import {PINFS_LIST_MODAL, PinfsConfigs, PinfsListModal} from './PinfsListModal'
import {SettingBlock} from './SettingBlock'

const {skidka} = PinfsConfigs
const {PROFILE_SERVICES_UNCONFIGURED_WARNING} = PROFILE_NOTIFICATION_ID

export const findBlock = ({details}: SpecialtiesOverview, code: SpecialtiesBlockCode) =>
  details.find(block => block.code === code)

interface Props {
  specialties: SpecialtiesOverview
  /** On the header of the services. */
  onPress(): void
}

/** The services with their prices, the discount and the work conditions, all in the server's words. */
export function Overview({specialties: overview, onPress}: Props) {
  const dispatch = useAppDispatch()
  const [fieldCode, setFieldCode] = useState<string>()
  const conditions = findBlock(overview, SpecialtiesBlockCode.WORK_CONDITIONS)
  const isDiscount = fieldCode === skidka.code

  useMount(() => {
    const discounts = findBlock(overview, SpecialtiesBlockCode.DISCOUNT)?.details ?? []
    SpecialtiesAnalytics.Open({
      profile_services_cnt: findBlock(overview, SpecialtiesBlockCode.SPECIALTIES)?.details.length ?? 0,
      profile_services_sale: discounts.map(({title}) => title).join(', '),
      profile_services_sft_status: overview.notifications?.[0]?.status ?? '',
    })
  })

  function editField(code: string) {
    setFieldCode(code)
    openPortal(SELECT_PINF_MODAL)
  }

  function edit({code, details}: OverviewBlock) {
    if (code === SpecialtiesBlockCode.WORK_CONDITIONS) return openPortal(PINFS_LIST_MODAL)
    if (code === SpecialtiesBlockCode.DISCOUNT) {
      editField(skidka.code)
      return SpecialtiesAnalytics.SaleEdit()
    }
    onPress()
    if (details.length) SpecialtiesAnalytics.Edit()
    else SpecialtiesAnalytics.Add()
  }

  return (
    <>
      <Box title={overview.title} containerTestID="specialties_overview">
        <Notices notices={overview.notifications} />
        {overview.details.map(block => (
          <SettingBlock key={block.code} block={block} onPressHeaderButton={() => edit(block)} />
        ))}
      </Box>
      {conditions && (
        <PinfsListModal title={conditions.title} details={conditions.details} onSelectPinf={editField} />
      )}
      {!!fieldCode && (
        <SelectPinfModal
          {...(isDiscount ? skidka : {code: fieldCode})}
          onSubmitExtra={(option, comment) => {
            if (isDiscount) {
              SpecialtiesAnalytics.SaleSubmit({sale_value: option?.label ?? '', sale_text: comment ?? ''})
            }
            void dispatch(fetchSpecialtiesOverview(true))
          }}
        />
      )}
    </>
  )
}

function Notices({notices = []}: {notices?: SpecialtiesNotice[]}) {
  const {colors} = useTheme()
  const dispatch = useAppDispatch()
  const prepId = useAtomValue(profileIdAtom)
  const {mutateAsync: hideOnServer} = useKePrepHideAnketaNotificationMutation()
  const [hiddenIds, setHiddenIds] = useState<string[]>([])

  const [hideWarning] = useWriteOnce(async () => {
    if (!prepId) return
    setHiddenIds([...hiddenIds, PROFILE_SERVICES_UNCONFIGURED_WARNING])
    // After a failure the warning is simply back when the block is next drawn.
    await hideOnServer({prepId, type: PROFILE_SERVICES_UNCONFIGURED_WARNING}).catch(() => {})
  })

  return notices
    .filter(({id}) => !id || !hiddenIds.includes(id))
    .map(({id, type, text, button}) => (
      <InfoBlock
        key={id ?? text}
        styles={styles.notice}
        description={text}
        backgroundColor={type === NotificationTypes.WARNING ? colors.warning100 : colors.g200}
        buttonLabel={button?.title}
        onActionPress={() => button?.deeplink && dispatch(handleDeepLink(button.deeplink))}
        onPressClose={id === PROFILE_SERVICES_UNCONFIGURED_WARNING ? hideWarning : undefined}
      />
    ))
}

const styles = StyleSheet.create({notice: {marginBottom: TOKENS.spaces.m[2]}})
