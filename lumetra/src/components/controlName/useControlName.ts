import { useLocalization } from '../../provider';
import { controlNames } from './controlNames';

export type ControlName = keyof typeof controlNames.en;

/** The name, in the language of the app, of what shows no text. */
export function useControlName(): (control: ControlName) => string {
  const { languageTag } = useLocalization();
  const names = controlNames[languageTag as keyof typeof controlNames] ?? controlNames.en;
  return (control) => names[control];
}
