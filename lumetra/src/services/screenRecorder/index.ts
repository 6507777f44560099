export { ThirdPartyScreenRecorderMock, type IThirdPartyScreenRecorder } from './ThirdPartyScreenRecorderMock';
