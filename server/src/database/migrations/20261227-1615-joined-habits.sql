-- A guest's habit can be joined with one of the account. Requests that are under way still name it.
alter table habit add column joined_ids uuid[];
