export type {SpecialtySuggest} from './mobileMethods'
export {SpecialtiesService} from './SpecialtiesService'
