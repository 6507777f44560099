export {
  LumetraTextToggle,
  type LumetraTextToggleData,
  type LumetraTextToggleId,
  type LumetraTextToggleProps,
} from './LumetraTextToggle';
