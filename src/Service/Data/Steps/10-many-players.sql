-- A player's best scores added up. Like the best of each planet, it is compared with everybody's.
alter table player add column total_score int not null default 0;

update player set total_score = (select coalesce(sum(best_score), 0) from progress where player = id);

create index player_total_score on player(total_score);

create index progress_best_score on progress(planet, best_score);

-- Deleted players and accounts, until nothing of them lingers in the free room of the file or in one that was kept aside.
create table deleted_id(id text primary key) without rowid;
