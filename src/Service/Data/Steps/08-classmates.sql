-- The score is the one that the player sent; until then it may be what the other one saw.
alter table duel_player add column is_own int not null default 0;

-- It counts more than wrong tries by now, and the old rows go with each new one.
create index wrong_try_last_at on wrong_try(last_at);
