export { LumetraSwiper, type LumetraSwiperProps } from './LumetraSwiper';
export { LumetraSwiperPagination, type LumetraSwiperPaginationProps } from './LumetraSwiperPagination';
