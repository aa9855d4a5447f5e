/*
 * Turns a stage, level and clef into the white keys on which a fingered melody may begin. Of looks
 * the stage up in a fixed table and picks one pair of lowest and highest key, while OfReview picks
 * its pair from the clef and the distance to middle C alone. Both hand the pair to Keys, which
 * expands it into a list of pitches. Nothing here changes after start-up.
 */
using InGame.corvane2018;
using static InGame.corvane2018.Pitch;

namespace InGame.corvane2019.FirstLooking;

/// <summary>Between which white keys the melodies with fingers begin.</summary>
public static class StartRanges
{
    /// <summary>
    /// The stage numbers 22 to 36 stand in exactly one row each; a stage added twice would be
    /// answered by the upper row, since the search stops at its first match.
    /// </summary>
    private static readonly Row[] Rows =
    [
        // stages             grade 1: level A   B          G             later: A treble, bass         B and G treble, bass
        new([22],             (C4, C5), (E3, A5), (E3, A5),              (C4, C5), (E2, E3),            (E3, A5), (A1, C4)),
        new([23, 25],         (C4, H4), (E3, G5), (E3, G5),              (C4, H4), (E2, D3),            (E3, G5), (A1, H3)),
        new([24],             (C4, A4), (E3, F5), (E3, F5),              (C4, A4), (E2, C3),            (E3, F5), (A1, A3)),
        new([26, 27, 30],     (C4, A4), (G3, F5), (C4, C4),              (C4, A4), (E2, C3),            (G3, F5), (G1, F3)),
        new([28, 31, 32, 33], (C4, D5), (G3, H5), (C4, C4),              (C4, D5), (E2, F3),            (G3, G5), (G1, H3)),
        new([29, 34, 35],     (C4, C5), (G3, A5), (C4, C4),              (C4, C5), (E2, E3),            (G3, A5), (G1, A3)),
        new([36],             (C4, C5), (G3, F5), (C4, C4),              (C4, A4), (E2, C3),            (G3, F5), (G1, F3)),
    ];

    /// <summary>
    /// The stage must stand in the table. The clef counts only when isAdvanced is set: stage 24 in
    /// level B gives E3 to F5 without it in either clef, but A1 to A3 with it in the bass.
    /// </summary>
    public static List<Pitch> Of(int stage, ScoreLevel level, Clef clef, bool isAdvanced)
    {
        var row = Array.Find(Rows, row => row.Stages.Contains(stage))!;
        // The order of the arms matters, because each discard takes what the arms above have left.
        // Levels other than A and B end in G, or in the later pair.
        return Keys((isAdvanced, level, clef) switch
        {
            (false, ScoreLevel.A, _) => row.A,
            (false, ScoreLevel.B, _) => row.B,
            (false, _, _) => row.G,
            (_, ScoreLevel.A, Clef.F) => row.ABass,
            (_, ScoreLevel.A, _) => row.ATreble,
            (_, _, Clef.F) => row.LaterBass,
            _ => row.LaterTreble,
        });
    }

    /// <summary>For melodies that come back from earlier stages.</summary>
    public static List<Pitch> OfReview(Clef clef, bool isNearMiddleC) => Keys((clef, isNearMiddleC) switch
    {
        (Clef.F, true) => (E2, C3),
        (Clef.F, _) => (G1, F3),
        (_, true) => (C4, A4),
        _ => (G3, F5),
    });

    private static List<Pitch> Keys((Pitch Lowest, Pitch Highest) range) => PitchExtension.GetPitches(range.Lowest, range.Highest);

    private sealed record Row(
        int[] Stages,
        (Pitch, Pitch) A,
        (Pitch, Pitch) B,
        (Pitch, Pitch) G,
        (Pitch, Pitch) ATreble,
        (Pitch, Pitch) ABass,
        (Pitch, Pitch) LaterTreble,
        (Pitch, Pitch) LaterBass);
}
