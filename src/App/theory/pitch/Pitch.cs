namespace InGame.corvane2018;

/// <summary>A sounding note as semitones above middle C, named in German: H is the B of other countries. MIDI counts 60 more.</summary>
public enum Pitch
{
    Invalid = -9999,

    C1 = -36, Cis1, D1, Dis1, E1, F1, Fis1, G1, Gis1, A1, Ais1, H1,
    C2 = -24, Cis2, D2, Dis2, E2, F2, Fis2, G2, Gis2, A2, Ais2, H2,
    C3 = -12, Cis3, D3, Dis3, E3, F3, Fis3, G3, Gis3, A3, Ais3, H3,
    C4 = 0, Cis4, D4, Dis4, E4, F4, Fis4, G4, Gis4, A4, Ais4, H4,
    C5 = 12, Cis5, D5, Dis5, E5, F5, Fis5, G5, Gis5, A5, Ais5, H5,
    C6 = 24, Cis6, D6, Dis6, E6, F6, Fis6, G6, Gis6, A6, Ais6, H6,
    C7 = 36, Cis7, D7, Dis7, E7, F7, Fis7, G7, Gis7, A7, Ais7, H7,
}
