// Steps through a quiz page. Inside the app (?inWebView=true) it reports to the app and obeys its back button.
(function () {
  const BACK_EVENT = 'android-back-button-press';

  const isInApp = new URLSearchParams(location.search).get('inWebView') === 'true';
  const overview = document.querySelector('.overview');
  const questions = [...document.querySelectorAll('.question')];
  const results = [...document.querySelectorAll('.result')];
  const titleOf = (section) => section.querySelector('h1').textContent;

  /** The scores of the answers so far, each from 0 to 1; undefined before the start. */
  let scores;

  function post(message, data) {
    if (!isInApp) return;
    const text = JSON.stringify({ message, data });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else parent.postMessage(text, '*');
  }

  function currentSection() {
    if (!scores) return overview;
    if (scores.length < questions.length) return questions[scores.length];
    const mean = scores.reduce((sum, score) => sum + score) / scores.length;
    return results[Math.min(results.length - 1, Math.floor(mean * results.length))];
  }

  function show(nextScores) {
    scores = nextScores;
    const current = currentSection();
    for (const section of [overview, ...questions, ...results]) section.hidden = section !== current;
    document.body.dataset.step = current.className;
    document.querySelector('progress').value = (scores?.length ?? 0) + 1;
    current.querySelector('h1').focus({ preventScroll: true });
    scrollTo(0, 0);
  }

  function share(message, title) {
    const data = { title, url: location.origin + location.pathname };
    if (isInApp) post(message, data);
    else navigator.share(data).catch(() => undefined);
  }

  const actions = {
    start() {
      post('start-quiz');
      show([]);
    },
    answer: (button) => show([...scores, Number(button.dataset.score)]),
    back() {
      if (!questions.includes(currentSection())) post('close');
      else show(scores.length > 0 ? scores.slice(0, -1) : undefined);
    },
    restart: () => show([]),
    close: () => post('close'),
    routine: () => post('get-suggested-routine'),
    shareQuiz: () => share('share-quiz', titleOf(overview)),
    shareResult: () => share('share-result', `${titleOf(overview)} ${titleOf(currentSection())}`),
  };

  document.addEventListener('click', (event) => {
    const button = event.target.closest('[data-action]');
    if (button) actions[button.dataset.action](button);
  });
  addEventListener(BACK_EVENT, actions.back);
  // In a browser the app can't dispatch events inside this page, so it sends their names.
  addEventListener('message', ({ source, data }) => {
    if (source === parent && data?.event === BACK_EVENT) actions.back();
  });

  document.body.classList.toggle('is-in-app', isInApp);
  document.body.classList.toggle('can-share', isInApp || 'share' in navigator);
  document.body.dataset.step = overview.className;
})();
