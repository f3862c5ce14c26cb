export {HorizontalImageGallery} from './gallery/HorizontalImageGallery'
export {ImageGallery} from './gallery/ImageGallery'
export {File} from './header/files/File'
export {OrderScreen} from './OrderScreen'
