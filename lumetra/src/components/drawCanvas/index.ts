export {
  LumetraDrawCanvas,
  type LumetraDrawCanvasProps,
  type LumetraDrawCanvasRef,
} from './LumetraDrawCanvas';
