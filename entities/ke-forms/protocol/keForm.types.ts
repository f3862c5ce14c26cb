import type {KEFormFlatDataNodeInput, KEFormState} from './formRecords'

export interface KEFormSelectorInput {
  type: string
  refId?: number
}

export type GetKEFormQuery = {keForm?: KEFormState | null}
export type GetKEFormQueryVariables = {selector: KEFormSelectorInput; stepId?: string; fromPage?: string}

export type UpdateKEFormMutation = {updateKEForm?: KEFormState | null}
export type UpdateKEFormMutationVariables = {selector: KEFormSelectorInput; nodes: KEFormFlatDataNodeInput[]}
