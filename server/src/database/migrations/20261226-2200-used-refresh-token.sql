-- Which token of the latest round was used. Its siblings, which were issued for the same token, end the session.
alter table session add column used_refresh_hash text;
