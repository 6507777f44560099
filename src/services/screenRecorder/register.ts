import { ThirdPartyScreenRecorderMock } from '@orlenta/lumetra';

import { registerSingleton } from '../registration';

export function registerScreenRecorder(): void {
  registerSingleton('IThirdPartyScreenRecorder', ThirdPartyScreenRecorderMock);
}
