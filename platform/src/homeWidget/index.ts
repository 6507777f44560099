export { type WidgetContent, widgetContentOf } from './content';
export { imageUriOf } from './imageUri';
export * from './record';
export { registerHomeWidget, RNWidgetCenter } from './widget';
