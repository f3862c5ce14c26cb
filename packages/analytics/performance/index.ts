export * from './perfKeys'
export {$$_startPerf, $$_stopPerf, measure, performanceFacade} from './performanceFacade'
