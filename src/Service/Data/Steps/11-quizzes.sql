-- Each quiz as the teacher's file last had it: its prizes are paid also when it has been taken out.
create table quiz(id integer primary key, content text not null);

create index quiz_score_untold on quiz_score(player) where claimed = 0;
