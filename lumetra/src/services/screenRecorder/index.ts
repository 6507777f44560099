export { ThirdPartyScreenRecorderMock, type IThirdPartyScreenRecorder } from './ThirdPartyScreenRecorderMock';
export { ThirdPartyScreenRecorderMock as UXCamService } from './ThirdPartyScreenRecorderMock';
