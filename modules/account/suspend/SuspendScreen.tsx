import {useMount} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useIsRouteOpen, useRkeNavigation} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {handleDeepLink} from '~/entities/deep-links'
import {profileAtom, profileIdAtom} from '~/entities/ke-profile-entity'
import {Notice} from '~/entities/notice'
import {CustomActivityIndicator, GlobalStyles, KeyboardAvoidingView} from '~/shared/ui/uikit-rke'
import {SmsPin} from '../smsPin/SmsPin'
import {ScreenMarkdown} from './ScreenMarkdown'
import {SelectList} from './SelectList'
import {SuspendOrDeleteProfileAnalytics as analytics} from './SuspendOrDeleteProfileAnalytics'
import {useSuspendOrDeleteProfileFlow} from './useSuspendOrDeleteProfileFlow'

export function SuspendScreen() {
  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  const isOpen = useIsRouteOpen()
  const profile = useAtomValue(profileAtom)
  const prepId = useAtomValue(profileIdAtom)
  const {info, renderingInfo, answers, ...flow} = useSuspendOrDeleteProfileFlow(prepId)

  useMount(() => analytics.ProfileRemoveOpen({prep_id: prepId}))
  useEffect(() => {
    if (info && isOpen()) navigation.setParams({title: info.screenTitle})
  }, [navigation, isOpen, info])

  function followTip() {
    if (answers.intent)
      analytics.ProfileRemoveAlternativeClick({profile_remove_type: answers.intent, prep_id: prepId})
    const link = renderingInfo?.tip?.deeplink
    if (link) void dispatch(handleDeepLink(link))
  }

  if (flow.isLoading) return <CustomActivityIndicator />
  if (flow.isPinConfirmationActive)
    return (
      <SmsPin
        phone={profile?.phone ?? ''}
        error={flow.pinError}
        isChecking={flow.isSubmitting}
        analyticsCurrentPage="profile_remove"
        prepId={prepId}
        onResendPin={flow.onResendPin}
        onSubmit={flow.onSubmitPin}
      />
    )
  if (!renderingInfo || !profile) return null

  const {tip, title, text, bottomAction, selectItems} = renderingInfo
  return (
    <KeyboardAvoidingView behavior="padding" style={GlobalStyles.flex1}>
      <ScreenMarkdown
        tip={
          tip && (
            <Notice
              hideIcon
              message={tip.text}
              link={{label: tip.deeplinkLabel ?? '', onClickHandler: followTip}}
              linkTestID="tip_deeplink"
              style={styles.spaced}
            />
          )
        }
        title={title}
        text={text}
        button={bottomAction}
        isDisabled={bottomAction?.action === 'selectItem' && !flow.selectedItemId}
        isSubmitting={flow.isSubmitting}
        onSubmit={flow.onSubmit}
      >
        {!!selectItems?.length && (
          <View style={styles.spaced}>
            <SelectList items={selectItems} selectedItemId={flow.selectedItemId} onSelectItem={flow.select} />
          </View>
        )}
      </ScreenMarkdown>
    </KeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({spaced: {marginTop: 16}})
