-- Whom a sign-in provider has named for a code that it accepts only once.
create table exchanged_code (
  hash text primary key,
  subject text not null,
  ends_at timestamptz not null
);
