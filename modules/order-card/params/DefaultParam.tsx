import type {ComponentType} from 'react'
import type {OrderActionButton, OrderParam} from '~/entities/order'
import {Icon16Calendar, Icon16Card, Icon16Fire, Icon16Medal, Icon16Star01} from '~/shared/ui/uikit/icons'
import {BaseBlock, BaseParamView, type BaseParamViewProps, ParamLink, ParamText} from '../card/BaseBlock'

export const ICON_BY_PARAM_CODE: Record<string, ComponentType> = {
  formatz: Icon16Calendar,
  badgeHighChances: Icon16Fire,
  badgeBudgetCategoryTop: Icon16Medal,
  badgeBudgetCategoryEconomy: Icon16Star01,
  clientPaymentWithZelko: Icon16Card,
}

interface Props extends Pick<BaseParamViewProps, 'withBottomOffset' | 'style'> {
  param: OrderParam
  /** Without it the parameter's action is not offered. */
  actionPress?(action: OrderActionButton): void
  actionLoading?: boolean
}

/** A parameter as a label and a text. */
export function DefaultParam({
  param: {code, label, txt, details},
  actionPress,
  actionLoading,
  ...look
}: Props) {
  const Icon = ICON_BY_PARAM_CODE[code]
  const action = details?.action
  return (
    <BaseParamView {...look} title={label} leading={Icon && <Icon />}>
      <ParamText>{txt}</ParamText>
      {!!action?.label && actionPress && (
        <ParamLink loading={actionLoading} onPress={() => actionPress(action)}>
          {action.label}
        </ParamLink>
      )}
    </BaseParamView>
  )
}

/** The marks of an order, such as high chances. */
export function BadgesParamsList({
  params,
  onActionPress,
}: {
  params?: OrderParam[]
  onActionPress?: Props['actionPress']
}) {
  if (!params?.length) return null
  return (
    <BaseBlock>
      {params.map((param, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the server may repeat a code.
        <DefaultParam key={`${param.code}_${position}`} param={param} actionPress={onActionPress} />
      ))}
    </BaseBlock>
  )
}

/** What no other block shows. Its rows offer no actions. */
export const GeneralInformation = ({params}: {params?: OrderParam[]}) => <BadgesParamsList params={params} />
