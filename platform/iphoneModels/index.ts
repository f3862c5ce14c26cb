import type {FindIphoneModel, IphoneModel} from './contract'

const plain: IphoneModel = {hasNotch: false, hasDynamicIsland: false, inset: 20, cutoutEnd: 20}

function notch(inset: number, width: number, height: number): IphoneModel {
  return {hasNotch: true, hasDynamicIsland: false, inset, cutoutEnd: height, cutoutProps: {width, height}}
}

function island(inset: number, cutoutEnd: number): IphoneModel {
  return {hasNotch: false, hasDynamicIsland: true, inset, cutoutEnd, cutoutProps: {width: 126, height: 37}}
}

/** The numbers are those that follow "iPhone" in a model's identifier. */
const MODELS = [
  {numbers: '10,1 10,4 12,8 14,6', window: '375x667', model: plain},
  {numbers: '10,2 10,5', window: '414x736', model: plain},
  {numbers: '10,3 10,6 11,2 12,3', window: '375x812', model: notch(44, 209, 30)},
  {numbers: '11,4 11,6 12,5', window: '414x896', model: notch(44, 209, 30)},
  {numbers: '11,8 12,1', window: '414x896', model: notch(48, 230, 33)},
  {numbers: '13,1', window: '375x812', model: notch(50, 227, 34)},
  {numbers: '14,4', window: '375x812', model: notch(50, 175, 37)},
  {numbers: '14,2 14,5 14,7 17,5', window: '390x844', model: notch(47, 162, 34)},
  {numbers: '14,3 14,8', window: '428x926', model: notch(47, 162, 34)},
  {numbers: '13,2 13,3', window: '390x844', model: notch(47, 211, 32)},
  {numbers: '13,4', window: '428x926', model: notch(47, 211, 32)},
  {numbers: '15,2 15,4 16,1 17,3', window: '393x852', model: island(59, 48)},
  {numbers: '15,3 15,5 16,2 17,4', window: '430x932', model: island(59, 48)},
  {numbers: '17,1 18,1 18,3', window: '402x874', model: island(62, 51)},
  {numbers: '17,2 18,2', window: '440x956', model: island(62, 51)},
]

export const findIphoneModel: FindIphoneModel = ({modelId, insets, window}) => {
  const found =
    MODELS.find(({numbers}) => numbers.split(' ').includes(modelId.replace('iPhone', ''))) ??
    MODELS.find(({model}) => model.inset === insets.top) ??
    MODELS.find(row => row.window === `${window.width}x${window.height}`)
  return found?.model
}
