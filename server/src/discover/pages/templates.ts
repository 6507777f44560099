import { directionOf, escapeHtml } from '../../web/plainPage';
import { type Article, inLanguage, library, type Quiz } from '../library';

const iconButton = (action: string, label: string, path: string) =>
  `<button class="round" data-action="${action}" aria-label="${escapeHtml(label)}">
    <svg viewBox="0 0 24 24" aria-hidden="true"><path d="${path}"/></svg>
  </button>`;

interface Head {
  language: string;
  title: string;
  description: string;
  pictureUrl?: string;
}

const page = ({ language, title, description, pictureUrl }: Head, body: string) => `<!doctype html>
<html lang="${language}" dir="${directionOf(language)}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)} · Orlenta</title>
<meta name="description" content="${escapeHtml(description)}">
<meta property="og:title" content="${escapeHtml(title)}">
<meta property="og:description" content="${escapeHtml(description)}">
${pictureUrl ? `<meta property="og:image" content="${escapeHtml(pictureUrl)}">` : ''}
<link rel="stylesheet" href="/content/assets/fonts.css">
<link rel="stylesheet" href="/content/assets/page.css">
${body}
</html>`;

export function notFoundPage(preferredLanguage: string): string {
  const { language, text: labels } = inLanguage(library.pageTexts, preferredLanguage);
  return page(
    { language, title: labels.notFound, description: labels.notFound },
    `<main class="article">
  <h1>${escapeHtml(labels.notFound)}</h1>
  <a class="button primary" href="/discover">${escapeHtml(labels.openApp)}</a>
</main>`,
  );
}

export function articlePage(article: Article, preferredLanguage: string, baseUrl: string): string {
  const { language, text } = inLanguage(article.text, preferredLanguage);
  const labels = inLanguage(library.pageTexts, language).text;
  return page(
    { language, title: text.title, description: text.subtitle, pictureUrl: baseUrl + article.picturePath },
    `<main class="article">
  <img class="picture" src="${article.picturePath}" alt="">
  <h1>${escapeHtml(text.title)}</h1>
  <p class="lead">${escapeHtml(text.subtitle)}</p>
  ${text.html}
  <a class="button primary" href="/discover?articleIdToBeOpened=${article.id}">${escapeHtml(labels.openApp)}</a>
</main>`,
  );
}

/** Every step is in the page; `quiz.js` shows one at a time. */
export function quizPage(quiz: Quiz, preferredLanguage: string, baseUrl: string): string {
  const { language, text } = inLanguage(quiz.text, preferredLanguage);
  const labels = inLanguage(library.pageTexts, language).text;
  const picture = (path = quiz.picturePath) => `<img class="picture" src="${path}" alt="">`;
  const button = (action: string, label: string, look = '') =>
    `<button class="button ${look}" data-action="${action}">${escapeHtml(label)}</button>`;

  const questions = text.questions.map(({ question, answers }) => {
    const choices = answers.map(
      (answer, index) =>
        `<button class="answer" data-action="answer" data-score="${index / (answers.length - 1)}">${escapeHtml(answer)}</button>`,
    );
    return `<section class="question" hidden><h1 tabindex="-1">${escapeHtml(question)}</h1>${choices.join('')}</section>`;
  });
  const results = text.results.map(
    (result, index) => `<section class="result" hidden>
  ${picture(quiz.resultPicturePaths[index])}
  <p class="label">${escapeHtml(labels.result)}</p>
  <h1 tabindex="-1">${escapeHtml(result.title)}</h1>
  <p>${escapeHtml(result.text)}</p>
  <footer>
    ${quiz.routineId ? button('routine', labels.routine, 'primary in-app') : ''}
    <a class="button primary outside-app" href="/discover">${escapeHtml(labels.openApp)}</a>
    <div class="pair">${button('shareResult', labels.share)}${button('restart', labels.again)}</div>
  </footer>
</section>`,
  );

  return page(
    { language, title: text.title, description: text.introduction, pictureUrl: baseUrl + quiz.picturePath },
    `<main class="quiz">
<nav>
  ${iconButton('back', labels.back, 'M14.5 6l-6 6 6 6')}
  <progress max="${questions.length}" aria-label="${escapeHtml(text.title)}"></progress>
  ${iconButton('close', labels.close, 'M7 7l10 10M17 7L7 17')}
</nav>
<section class="overview">
  ${picture()}
  <h1 tabindex="-1">${escapeHtml(text.title)}</h1>
  <p>${escapeHtml(text.introduction)}</p>
  <footer>${button('start', labels.start, 'primary')}${button('shareQuiz', labels.share)}</footer>
</section>
${questions.join('\n')}
<div class="foot">${picture()}</div>
${results.join('\n')}
</main>
<script src="/content/assets/quiz.js"></script>`,
  );
}
