/** For those who draw tags in their own way, such as chat messages: one engine serves every text inside its provider. */
export {
  type CustomBlockRenderer,
  type CustomTextualRenderer,
  defaultHTMLElementModels,
  defaultSystemFonts,
  getNativePropsForTNode,
  RenderHTMLConfigProvider,
  RenderHTMLSource,
  TChildrenRenderer,
  type TNode,
  TRenderEngineProvider,
  useInternalRenderer,
  useRendererProps,
} from '@native-html/render'
