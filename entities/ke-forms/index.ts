export {setFormsLogOut} from './controller/formsLogOut'
export {ImageCrop} from './elements/files/ImageCrop'
export {KeFormModal} from './hosts/KeFormModal'
export {KeFormsScreen} from './hosts/KeFormsScreen'
