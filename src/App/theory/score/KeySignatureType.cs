namespace QuenteralMusicalScore;

/// <summary>The 30 keys. Tens: the number of signs, sharps positive and flats negative; units: 0 for major, 1 for minor.</summary>
public enum KeySignatureType
{
    CDur = 0,
    GDur = 10,
    DDur = 20,
    ADur = 30,
    EDur = 40,
    BDur = 50,
    FsDur = 60,
    CsDur = 70,
    FDur = -10,
    BfDur = -20,
    EfDur = -30,
    AfDur = -40,
    DfDur = -50,
    GfDur = -60,
    CfDur = -70,

    aMoll = 1,
    eMoll = 11,
    bMoll = 21,
    fsMoll = 31,
    csMoll = 41,
    gsMoll = 51,
    dsMoll = 61,
    asMoll = 71,
    dMoll = -11,
    gMoll = -21,
    cMoll = -31,
    fMoll = -41,
    bfMoll = -51,
    efMoll = -61,
    afMoll = -71,
}
