create table seen_story (
  account_id uuid not null references account on delete cascade,
  story_id text not null,
  seen_at timestamptz not null,
  primary key (account_id, story_id)
);

-- Totals over all people; who watched is not stored.
create table story_total (
  story_id text primary key,
  views bigint not null,
  complete_views bigint not null,
  watched_ms bigint not null,
  paused_ms bigint not null
);
