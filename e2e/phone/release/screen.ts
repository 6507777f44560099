import { stub } from './stubs';

interface View {
  name: string;
  props: { text?: string };
  children: View[];
}

/** To JavaScript a view of the native side seems to have every member, by which libraries recognise it. */
const view = (parts: View) => stub(parts) as View;

const textOf = ({ props, children }: View): string => (props.text ?? '') + children.map(textOf).join('');
const textsOf = (parent: View): string[] =>
  parent.name === 'RCTText' ? [textOf(parent)] : parent.children.flatMap(textsOf);

/** The native half of React Native's renderer. It keeps the views that were drawn last, and lays nothing out. */
export class Screen {
  private views: View[] = [];

  readonly uiManager = {
    createNode: (_tag: number, name: string, _rootTag: number, props: View['props']) =>
      view({ name, props, children: [] }),
    cloneNodeWithNewChildren: ({ name, props }: View) => view({ name, props, children: [] }),
    cloneNodeWithNewProps: ({ name, props, children }: View, changes: View['props']) =>
      view({ name, props: { ...props, ...changes }, children }),
    cloneNodeWithNewChildrenAndProps: ({ name, props }: View, changes: View['props']) =>
      view({ name, props: { ...props, ...changes }, children: [] }),
    createChildSet: (): View[] => [],
    appendChild: (parent: View, child: View) => void parent.children.push(child),
    appendChildToSet: (views: View[], child: View) => void views.push(child),
    completeRoot: (_rootTag: number, views: View[]) => void (this.views = views),
  };

  /** The texts on the screen in their order, without the direction marks that they begin with. */
  get texts(): string[] {
    return this.views.flatMap(textsOf).map((text) => text.replace(/[\u200e\u200f]/g, ''));
  }
}
