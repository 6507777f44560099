import { pages } from '../pages';

export default function Contents() {
  return (
    <nav>
      {Object.keys(pages).map((name) => (
        <p key={name}>
          <a href={`?page=${name}`}>{name}</a>
        </p>
      ))}
    </nav>
  );
}
