create table badge (
  account_id uuid not null references account on delete cascade,
  badge_id text not null,
  earned_at timestamptz not null,
  is_reported boolean not null default false,
  primary key (account_id, badge_id)
);

-- The days on which every planned habit was done, as far as the changes below have been evaluated.
create table perfect_day (
  account_id uuid not null references account on delete cascade,
  day integer not null,
  primary key (account_id, day)
);

-- What changed since badges were last evaluated, so that a poll never reads the whole history. A tick has a habit
-- and a day, a reflection only a day; a row with neither asks for a full evaluation.
create table badge_change (
  account_id uuid not null references account on delete cascade,
  habit_id uuid,
  day integer
);
create index badge_change_account on badge_change (account_id);

-- Each insert selects from the parent row, so that nothing is noted while a deletion cascades from it.
create function note_badge_change() returns trigger language plpgsql as $$
declare
  changed record;
begin
  if tg_op = 'DELETE' then changed := old; else changed := new; end if;
  case tg_table_name
    when 'habit_day' then
      insert into badge_change select account_id, id, changed.day from habit where id = changed.habit_id;
    when 'reflection' then
      insert into badge_change values (changed.account_id, null, changed.day);
    when 'habit_version' then
      insert into badge_change select account_id from habit where id = changed.habit_id;
    when 'habit' then
      insert into badge_change select id from account where id = changed.account_id;
  end case;
  return null;
end $$;

create trigger note_badge_change after insert or update or delete on habit_day
  for each row execute function note_badge_change();
create trigger note_badge_change after insert or update on reflection
  for each row execute function note_badge_change();
create trigger note_badge_change after insert or update on habit_version
  for each row execute function note_badge_change();
create trigger note_badge_change after delete or update of account_id on habit
  for each row execute function note_badge_change();

insert into badge_change select id from account;
