import { ThirdPartyScreenRecorderMock } from '@orlenta/lumetra';
import { container } from 'tsyringe';

export function registerScreenRecorder(): void {
  container.registerSingleton('IThirdPartyScreenRecorder', ThirdPartyScreenRecorderMock);
}
