-- The two planets that a player was last given as missions, and for which day.
create table mission(
    player text primary key references player(id) on delete cascade,
    date text not null, first text not null, second text not null);
