-- Days are whole numbers, counted from 1 January 1970, in the time zone that the person lived in at the time.

create table habit (
  id uuid primary key,
  position integer generated always as identity,
  account_id uuid not null references account on delete cascade,
  sticker text,
  created_at timestamptz not null default now()
);
create index habit_account on habit (account_id);

-- What was planned from a day on, until the next version.
create table habit_version (
  habit_id uuid not null references habit on delete cascade,
  from_day integer not null,
  start_day integer not null,
  end_day integer,
  plan json not null,
  primary key (habit_id, from_day)
);

create table habit_day (
  habit_id uuid not null references habit on delete cascade,
  day integer not null,
  state text not null check (state in ('done', 'skipped')),
  at timestamptz not null,
  primary key (habit_id, day)
);

create table subhabit_day (
  habit_id uuid not null references habit on delete cascade,
  subhabit_id uuid not null,
  day integer not null,
  primary key (habit_id, day, subhabit_id)
);

create table reflection (
  account_id uuid not null references account on delete cascade,
  day integer not null,
  at timestamptz not null,
  logs jsonb not null,
  primary key (account_id, day)
);

create table profile (
  account_id uuid primary key references account on delete cascade,
  answers jsonb not null
);

-- The days on which a person opened the app.
create table open_day (
  account_id uuid not null references account on delete cascade,
  day integer not null,
  primary key (account_id, day)
);
