import { useService } from '../container/LumetraDependencyContainer';
import type { LumetraIcon } from './IconBox';

const asDrawn = { transform: [{ scaleX: 1 }] };
const mirrored = { transform: [{ scaleX: -1 }] };

/** Turns a picture that faces one side round when the app runs right to left. It replaces the caller's transform. */
export function withRTL(Icon: LumetraIcon): LumetraIcon {
  return function DirectedIcon(props) {
    const { isRTL } = useService('II18NService');
    return <Icon {...props} style={[props.style, isRTL ? mirrored : asDrawn]} />;
  };
}
