namespace QuenteralMusicalScore;

/// <summary>Octaves from C to B. The values take part in arithmetic: octave × 12 + letter is the MIDI number.</summary>
public enum MusicOctave
{
    down5,
    down4,
    down3,
    down2,
    down1,

    /// <summary>Starts at middle C.</summary>
    middle,
    up1,
    up2,
    up3,
    up4,
    up5,
    up6,
}
