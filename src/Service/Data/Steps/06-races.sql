-- How far a player has come in the ghost race.
create table racer(
    player text primary key references player(id), level int not null, experience real not null, top_score int not null) without rowid;

-- A player's latest race of ten answers or more: other children of that grade race against it.
create table ghost(
    id integer primary key, player text not null unique references player(id),
    grade int not null, level int not null, score int not null, answers text not null);

create index ghost_grade on ghost(grade);
