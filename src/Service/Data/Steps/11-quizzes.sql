-- Each quiz that was played, as the teacher's file last had it: its prizes are paid also when it has been taken out. One that is held
-- again under the same id is another one.
create table quiz(id int not null, start text not null, content text not null, primary key(id, start)) without rowid;

create index quiz_score_untold on quiz_score(player) where claimed = 0;
