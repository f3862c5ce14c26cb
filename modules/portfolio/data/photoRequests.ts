import {ApiV2Error} from '@vandro/network/mobileApi/apiErrors'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {fetchKeApiV2} from '@vandro/network/mobileApi/fetchKeApiV2'
import {PortfolioAnalytics} from '../portfolioAnalytics'
import type {PortfolioPhotoItem} from './records'

/** Where the server files a specialist's work photos. */
const WORK_PHOTOS = {category_id: '1579265997', site_id: '3003'}

const getPfiles = apiV2RequestCreator('getPfiles')
const changePfile = apiV2RequestCreator('changePfile')
const delPfiles = apiV2RequestCreator('delPfiles')

const serviceIdsOf = ({pservices}: PortfolioPhotoItem) => pservices?.map(({id}) => id) ?? []

export const fetchProfileGalleryPhotos = () => getPfiles({status: -1, status_operator: 'gt', desc: true})

/** Gives the server's id of the photo. A photo without a file is not sent. */
export async function sendGalleryPhoto(photo: PortfolioPhotoItem) {
  const {uriFile, albumIds = [], title} = photo
  if (!uriFile) return undefined
  const {data, errors} = await fetchKeApiV2(
    'uploadPfile',
    {...WORK_PHOTOS, vc_ids: serviceIdsOf(photo), albumIds, title},
    {key: 'file', data: uriFile},
  )
  const refusal = errors?.[0]
  if (!refusal) return data?.pfile_id
  PortfolioAnalytics.PortfolioFileLoadingError({
    error_message: refusal.detail ?? '',
    portfolio_file_type: 'image',
  })
  throw new ApiV2Error(refusal)
}

/** Saves the description and the services; albums change through their links. */
export async function editGalleryPhoto(photo: PortfolioPhotoItem) {
  await changePfile({title: photo.title, pfile_id: Number(photo.id), vc_ids: serviceIdsOf(photo)})
}

export async function deleteGalleryPhotos(ids: number[]) {
  if (ids.length) await delPfiles(ids)
}
