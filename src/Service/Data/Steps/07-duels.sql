-- What each player was called in the duel: a result that comes later names them so, whatever they are called by then.
alter table duel_player add column name text not null default '';

create index duel_player_score on duel_player(player, score);
