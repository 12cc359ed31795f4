-- A database as the first version of the program left it. It never changes.
pragma journal_mode = wal;
pragma user_version = 1;

CREATE TABLE account(
    id text primary key, email text unique collate nocase, password text,
    name text not null, role text not null, country text not null default '',
    is_marketing text not null default '', register_from text not null default '', created_at text not null default '');
INSERT INTO "account" VALUES('8775996985183a0708ba247ed41ed9a7',NULL,NULL,'Demo','parent','','','','');
INSERT INTO "account" VALUES('aa27502db585a0f1b34e2f684019dcce','ana@example.org','600000.KIpXNId9K+zMs+RBvy+buQ==.4U1fd3qn2o31eMCx0rUknsHeLlHci8ICknPFcja03t4=','Ana','parent','','','','2026-12-26 13:47:14Z');

CREATE TABLE player(
    id text primary key, account text not null references account(id),
    student_id text not null unique, username text not null unique collate nocase, password blob not null,
    first_name text not null, initial text not null, grade text not null, age text not null default '',
    avatar int not null default 999, nickname1 int not null default 0, nickname2 int not null default 0,
    coins int not null default 0, play_time int not null default 0, login_day int not null default 0);
INSERT INTO "player" VALUES('c49a0e1c4d36ac759adc3bc8e7a5a8ca','8775996985183a0708ba247ed41ed9a7','ST7TV66HCTG8','demo',X'0647920739D9AC142FC4683E7FCE10F8CC673C72B304C138B8B21BBEE97B45A6F078204EC81D97788D','Demo','T','1','',3,1,1,500,0,0);
INSERT INTO "player" VALUES('90c93109918f5e0bdd7ddb3c33350b8e','8775996985183a0708ba247ed41ed9a7','S2GRW8TZ3852','demo6',X'1ECE8F7FC9B5F7B6FFB32DAFD39CB3C84DF8BF14D21CCB8D5814B79F60550FAF1EECDBD3D8BAC55388','Demo','T','6','',3,1,1,500,0,0);
INSERT INTO "player" VALUES('0f5167b2d4daeda09e0408eaa8777dee','aa27502db585a0f1b34e2f684019dcce','SHC2B4VDZ5VH','mia',X'06658A604870773CE1F280259C91B1489C245B5C4A8AFE9F8E18AA9F79C0647D8EAC','Mia','K','1','6',999,0,0,150,0,0);

CREATE TABLE code(code text primary key collate nocase, player text not null references player(id)) without rowid;
INSERT INTO "code" VALUES('0f5167b2d4daeda09e0408eaa8777dee','0f5167b2d4daeda09e0408eaa8777dee');
INSERT INTO "code" VALUES('90c93109918f5e0bdd7ddb3c33350b8e','90c93109918f5e0bdd7ddb3c33350b8e');
INSERT INTO "code" VALUES('c49a0e1c4d36ac759adc3bc8e7a5a8ca','c49a0e1c4d36ac759adc3bc8e7a5a8ca');
INSERT INTO "code" VALUES('demo','c49a0e1c4d36ac759adc3bc8e7a5a8ca');
INSERT INTO "code" VALUES('demo6','90c93109918f5e0bdd7ddb3c33350b8e');
INSERT INTO "code" VALUES('mia','0f5167b2d4daeda09e0408eaa8777dee');
INSERT INTO "code" VALUES('mia39103','0f5167b2d4daeda09e0408eaa8777dee');
INSERT INTO "code" VALUES('S2GRW8TZ3852','90c93109918f5e0bdd7ddb3c33350b8e');
INSERT INTO "code" VALUES('SHC2B4VDZ5VH','0f5167b2d4daeda09e0408eaa8777dee');
INSERT INTO "code" VALUES('ST7TV66HCTG8','c49a0e1c4d36ac759adc3bc8e7a5a8ca');

CREATE TABLE progress(
    player text not null references player(id), planet text not null,
    stars int not null default 0, best_score int not null default 0, best_skill int not null default 0,
    highest_level int not null default 0, passed int not null default 0, served_level int not null default 0,
    primary key(player, planet)) without rowid;
INSERT INTO "progress" VALUES('0f5167b2d4daeda09e0408eaa8777dee','220',3,7100,0,0,1,0);
INSERT INTO "progress" VALUES('0f5167b2d4daeda09e0408eaa8777dee','315',1,800,0,0,1,0);
INSERT INTO "progress" VALUES('c49a0e1c4d36ac759adc3bc8e7a5a8ca','215',2,9000,40,2,1,0);
INSERT INTO "progress" VALUES('c49a0e1c4d36ac759adc3bc8e7a5a8ca','218',1,4500,20,1,1,0);
INSERT INTO "progress" VALUES('c49a0e1c4d36ac759adc3bc8e7a5a8ca','220',1,4500,20,1,1,0);

CREATE TABLE result(
    id integer primary key, player text not null references player(id), planet text not null,
    hash text not null, played_time text not null, adaptive int not null, score int not null,
    unique(player, planet, hash, played_time));
INSERT INTO "result" VALUES(1,'0f5167b2d4daeda09e0408eaa8777dee','220','de449284d3a72f15c1220c7d872b16eb2cd2a0ac','61.20',0,5900);
INSERT INTO "result" VALUES(2,'0f5167b2d4daeda09e0408eaa8777dee','220','a5d3252a2b962d63dd522d97b5fd0792b401adf9','61.20',0,7100);
INSERT INTO "result" VALUES(3,'0f5167b2d4daeda09e0408eaa8777dee','315','497ba403e2b482ec90032b71f7262137dc884e7f','61.20',0,800);

CREATE TABLE day(
    player text not null references player(id), date text not null, mark text not null,
    primary key(player, date, mark)) without rowid;
INSERT INTO "day" VALUES('0f5167b2d4daeda09e0408eaa8777dee','2026-12-26','first pass');
INSERT INTO "day" VALUES('0f5167b2d4daeda09e0408eaa8777dee','2026-12-26','mission 315');

CREATE TABLE quiz_result(
    player text not null references player(id), quiz text not null, type text not null, score int not null,
    primary key(player, quiz)) without rowid;

CREATE TABLE error_report(
    id integer primary key, game_code text not null, error_message text not null,
    device_name text not null, scene text not null, planet_id text not null,
    unique(game_code, error_message));

CREATE TABLE feedback(
    id integer primary key, player text not null references player(id), sent_at text not null,
    subject text not null, comment text not null, details text not null, image blob);
