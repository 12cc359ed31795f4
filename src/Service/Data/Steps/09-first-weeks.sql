-- Who has fetched a quiz's game while it was open: a result that comes late still counts.
create table quiz_start(quiz int not null, player text not null references player(id), primary key(quiz, player)) without rowid;

-- The number that a sign-up bore, as a hash: the same one that comes again means the same child.
alter table player add column sign_up text;

create unique index player_sign_up on player(sign_up) where sign_up is not null;
