export { LumetraRatingModal, type LumetraRatingModalProps } from './LumetraRatingModal';
