import { useService } from '../container/LumetraDependencyContainer';
import type { LumetraIcon } from './IconBox';

const unmirrored = { transform: [{ scaleX: 1 }] };
const mirrored = { transform: [{ scaleX: -1 }] };

/** Mirrors a directional icon in right-to-left layouts. It replaces the caller's transform. */
export function withRTL(Icon: LumetraIcon): LumetraIcon {
  return function DirectedIcon(props) {
    const { isRTL } = useService('II18NService');
    return <Icon {...props} style={[props.style, isRTL ? mirrored : unmirrored]} />;
  };
}
