-- What the children of one family share. Copied when the app is first started.

CREATE TABLE AccAccountUser (
    user_id   TEXT    NOT NULL UNIQUE,  -- also the name of the child's folder
    slot_no   INTEGER NOT NULL,
    nickname  TEXT    NOT NULL,
    avatar    TEXT    NOT NULL,
    createdAt INTEGER NOT NULL          -- unix seconds
);

CREATE TABLE AccAccountUserAlarm (
    user_id    TEXT    NOT NULL,
    is_on      INTEGER NOT NULL,
    alarm_type INTEGER NOT NULL,        -- 0 weekdays, 1 holidays
    hour       INTEGER NOT NULL,
    minutes    INTEGER NOT NULL,
    UNIQUE (user_id, alarm_type)
);
