-- How much of a limit has been used, shared by all processes. The name is a hash: it stands for a network or e-mail address.
create table limit_usage (
  name text primary key,
  used integer not null,
  ends_at timestamptz not null
);

-- How much an account has written on its latest day (UTC) of writing.
alter table account
  add column write_day integer not null default 0,
  add column written_bytes integer not null default 0;

-- The habit's rows in habit_day and subhabit_day. Counting them at every tick would take too long.
alter table habit add column mark_count integer not null default 0;
update habit set mark_count =
  (select count(*) from habit_day where habit_id = habit.id) +
  (select count(*) from subhabit_day where habit_id = habit.id);
