-- A sign-in goes on through pairs of tokens, stored hashed: each refresh gives one of the next round.
create table token_pair (
  refresh_hash text primary key,
  session_id uuid not null references session on delete cascade,
  round integer not null,
  access_hash text not null unique,
  access_ends_at timestamptz not null
);
create index token_pair_session on token_pair (session_id);
insert into token_pair select refresh_hash, id, 1, access_hash, access_ends_at from session;

drop table spent_refresh_token;
alter table session
  drop column refresh_hash,
  drop column access_hash,
  drop column access_ends_at,
  add column round integer not null default 0;
comment on column session.round is 'The latest one of which a refresh token was used.';
