export { LumetraRulerUnitConverter } from './measurements/LumetraRulerUnitConverter';
export { LumetraUnitConverter } from './measurements/LumetraUnitConverter';
export type { MeasurementItem } from './measurements/MeasurementItem';
export * from './measurements/ranges';
export * from './measurements/rulerLists';
export * from './measurements/UnitConversionConstants';
export { HeightPicker, type HeightPickerProps } from './measurementWheels/HeightPicker';
export { WeightPicker, type WeightPickerProps } from './measurementWheels/WeightPicker';
export { WeightWheelPicker, type WeightWheelPickerProps } from './measurementWheels/WeightWheelPicker';
export {
  LumetraRulerSelect,
  type LumetraRulerSelectProps,
  type LumetraRulerSelectRef,
} from './ruler/LumetraRulerSelect';
export {
  LumetraRulerHeightSelect,
  LumetraRulerWeightSelect,
  type MeasurementPickerRef,
  type MeasurementRulerProps,
} from './ruler/measurementRulers';
export * from './ruler/rulerGeometry';
export { WheelGroup, type WheelGroupRef } from './wheel/WheelGroup';
export { WheelPicker, type WheelEntry, type WheelPickerProps } from './wheel/WheelPicker';
