export { LumetraBanner, type LumetraBannerProps } from './LumetraBanner';
