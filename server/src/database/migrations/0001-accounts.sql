create table account (
  id uuid primary key,
  email text,
  password_hash text,
  name text,
  surname text,
  country text,
  image_url text,
  language text not null,
  time_zone text not null,
  terms_approved_at timestamptz,
  created_at timestamptz not null default now()
);
create unique index account_email on account (lower(email));

-- A sign-in on one device. Tokens are stored hashed; each refresh replaces both.
create table session (
  id uuid primary key,
  account_id uuid not null references account on delete cascade,
  access_hash text not null unique,
  access_ends_at timestamptz not null,
  refresh_hash text not null unique
);
create index session_account on session (account_id);

-- A refresh token that comes back after its use was stolen from one side or the other.
create table spent_refresh_token (
  hash text primary key,
  session_id uuid not null references session on delete cascade,
  spent_at timestamptz not null default now()
);
create index spent_refresh_token_session on spent_refresh_token (session_id);

-- Single-use secrets: the silent registration's code, and the link in a password mail.
create table silent_code (
  hash text primary key,
  language text not null,
  time_zone text not null,
  ends_at timestamptz not null
);
create table password_reset (
  hash text primary key,
  account_id uuid not null references account on delete cascade,
  ends_at timestamptz not null
);
create index password_reset_account on password_reset (account_id);

create table device (
  account_id uuid not null references account on delete cascade,
  id uuid not null,
  details jsonb not null,
  updated_at timestamptz not null default now(),
  primary key (account_id, id)
);

-- The first answer to a changing request, readable only with the request itself.
create table answered_request (
  hash text primary key,
  account_id uuid references account on delete cascade,
  answer text,
  answered_at timestamptz not null default now()
);
create index answered_request_account on answered_request (account_id);
create index answered_request_age on answered_request (answered_at);
