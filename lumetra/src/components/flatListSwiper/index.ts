export { LumetraFlatListSwiper, type LumetraFlatListSwiperProps } from './LumetraFlatListSwiper';
