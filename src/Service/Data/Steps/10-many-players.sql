-- A player's best scores added up, and the scores of all duels. Like the best of each planet, they are compared with everybody's.
alter table player add column total_score int not null default 0;

alter table player add column duel_score int not null default 0;

update player set
    total_score = (select coalesce(sum(best_score), 0) from progress where player = id),
    duel_score = (select coalesce(sum(score), 0) from duel_player where player = id);

create index player_total_score on player(total_score);

create index player_duel_score on player(duel_score);

create index progress_best_score on progress(planet, best_score);

-- What belongs to a family or to a player is found without a look at everybody's.
create index player_account on player(account);

create index player_kept_for on player(kept_for);

create index account_key_account on account_key(account);

create index code_player on code(player);

-- Deleted players and accounts, until nothing of them lingers in the free room of the file or in one that was kept aside.
create table deleted_id(id text primary key) without rowid;
