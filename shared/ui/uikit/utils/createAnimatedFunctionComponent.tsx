import {Component, type ComponentType, createRef} from 'react'
import {createAnimatedComponent} from 'react-native-reanimated'

/** Lets a function component take animated styles and props. It must hand `ref` on to the view that it draws. */
export function createAnimatedFunctionComponent<Props extends object>(Inner: ComponentType<Props>) {
  class CreateAnimatedComponent extends Component<Props> {
    private readonly view = createRef<unknown>()

    /** A phone finds the view under a class by itself; in a browser the animation engine has to be told. */
    getAnimatableRef() {
      return this.view.current ?? this
    }

    override render() {
      return <Inner {...this.props} ref={this.view} />
    }
  }
  return createAnimatedComponent(CreateAnimatedComponent)
}
