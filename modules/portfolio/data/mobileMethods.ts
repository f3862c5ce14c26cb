/*
 * Types the photo requests by merging their names, data and answers into the network layer's
 * `MobileMethods`.
 */
import type {PfileAlbum, PortfolioPhotoItem} from './records'

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getPfiles: {
      data: {status: number; status_operator: 'gt'; desc: boolean}
      answer: {
        categories: unknown
        pfiles: PortfolioPhotoItem[]
        /**
         * Ids arrive as numbers, and `fetchGallery` makes strings of them to fit `PfileAlbum`.
         */
        albums: (Omit<PfileAlbum, 'id'> & {id: number})[]
      }
    }
    uploadPfile: {
      data: {category_id: string; site_id: string; vc_ids: number[]; albumIds: string[]; title: string}
      file: 'file'
      answer: {pfile_id?: number} | undefined
    }
    changePfile: {data: {title: string; pfile_id: number; vc_ids: number[]}}
    /** The data are the bare list of ids. */
    delPfiles: {data: number[]}
  }
}
