export { LumetraModal, type LumetraModalProps } from './LumetraModal';
export type { LumetraModalRef } from './LumetraModalService';
export { ModalTitle } from './ModalTitle';
export { ModalLayer, type ModalLayerProps } from './ModalLayer';
export { useModalInput } from './useModalInput';
