-- The catalogue of operas, filled from the server.

CREATE TABLE MstOpera (
    id               INTEGER NOT NULL UNIQUE PRIMARY KEY,
    cd               TEXT,
    operaBaseName    TEXT,
    operaTitle       TEXT,
    operaDetail      TEXT,
    hitSoundDataName TEXT,
    textureDataName  TEXT,
    freeStoryMax     INTEGER,
    storyMax         INTEGER,
    sortKey          INTEGER,
    playTitle        TEXT,
    hitSoundName1    TEXT,
    hitSoundName2    TEXT
);
