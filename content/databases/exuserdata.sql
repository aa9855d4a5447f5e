-- What one child has played and earned. Days are the unix seconds of their local midnight.

CREATE TABLE UsrInGameResult (
    inGameCategory   INTEGER NOT NULL,
    fstSubCategory   INTEGER NOT NULL,
    sndSubCategory   INTEGER NOT NULL,
    grade            INTEGER NOT NULL,
    stage            INTEGER NOT NULL,
    score            INTEGER NOT NULL,
    medal            INTEGER NOT NULL,           -- 1 bronze, 2 silver, 3 gold
    subCategoryStage INTEGER NOT NULL,
    progress         TEXT    NOT NULL,
    finishedAt       INTEGER NOT NULL,           -- unix seconds
    content_ver      TEXT    NOT NULL,
    isSended         INTEGER NOT NULL DEFAULT 0  -- 1 once the server has it
);

-- Uploaded results are found by the time at which they finished.
CREATE INDEX UsrInGameResultByTime ON UsrInGameResult (finishedAt);

-- One row for each study course and day: the medal of the day's latest play.
CREATE TABLE UsrRadarResult (
    id             INTEGER PRIMARY KEY,
    inGameCategory INTEGER NOT NULL,
    fstSubCategory INTEGER NOT NULL,
    medalGold      INTEGER NOT NULL,
    medalSilver    INTEGER NOT NULL,
    medalBronze    INTEGER NOT NULL,
    finishedAtDate INTEGER NOT NULL
);

CREATE TABLE UsrStampResult (
    finishedAtDate INTEGER NOT NULL
);

CREATE TABLE UsrOperaRelease (
    mstOperaCd TEXT    NOT NULL,
    storyId    INTEGER NOT NULL
);
