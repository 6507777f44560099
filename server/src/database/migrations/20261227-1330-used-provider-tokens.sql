-- Tokens of sign-in providers with which a browser has signed in, until they expire.
create table used_provider_token (
  hash text primary key,
  ends_at timestamptz
);
