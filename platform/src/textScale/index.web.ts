const USUAL_TEXT_SIZE = 16;
const USUAL_TEXT_SIZE_ON_IPHONE = 17;

function measureTextScale(): number {
  if (typeof document === 'undefined') return 1;
  const probe = document.createElement('span');
  probe.style.fontSize = 'medium';
  const isIPhone = /iPhone|iPad|iPod/.test(navigator.userAgent);
  // Safari applies the system text size only to this font.
  if (isIPhone) probe.style.font = '-apple-system-body';
  document.body.append(probe);
  const size = parseFloat(getComputedStyle(probe).fontSize);
  probe.remove();
  return size ? size / (isIPhone ? USUAL_TEXT_SIZE_ON_IPHONE : USUAL_TEXT_SIZE) : 1;
}

export const textScale: number = measureTextScale();
