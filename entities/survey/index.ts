export {SurveyCompletedData} from './SurveyCompletedData'
export {SurveyWidgetBody} from './SurveyWidgetBody'
