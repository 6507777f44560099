export const captureRef = async () => '/cache/capture.png';
