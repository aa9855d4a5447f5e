using QuenteralMusicalScore;

namespace InGame.corvane2018;

/// <summary>
/// The rule by which notes get their places and signs, whichever staff draws them. What the key signature gives a letter
/// holds in every octave; a written sign holds on its own line or space, until the bar ends.
/// </summary>
public static class StaffWriting
{
    private const int MiddleC = 35;

    /// <param name="notes">In the order in which they are read; those of a chord one after the other.</param>
    /// <param name="barEnds">The notes behind which a bar line stands, by their numbers in the list.</param>
    public static StaffPlace[] Write(Key key, Clef clef, IReadOnlyList<PitchWithAccidental> notes, IReadOnlyCollection<int>? barEnds = null) =>
        Write(key.ToKeySignature(), MiddleC - Pitch.C4.HeightOnSheet(clef), [.. notes.Select(note => note.GetScorePitch())], barEnds);

    public static StaffPlace[] Write(KeySignatureType key, ClefType clef, IReadOnlyList<ScorePitch> notes, IReadOnlyCollection<int>? barEnds = null) =>
        Write(key, ClefInformation.BottomLine(clef).location + 4, notes, barEnds);

    private static StaffPlace[] Write(KeySignatureType key, int middleLine, IReadOnlyList<ScorePitch> notes, IReadOnlyCollection<int>? barEnds)
    {
        var places = new StaffPlace[notes.Count];
        Dictionary<int, AccidentalType> written = [];
        for (var i = 0; i < notes.Count; i++)
        {
            var (step, sign) = (notes[i].location - middleLine, notes[i].accidental);
            var holds = written.TryGetValue(step, out var earlier) ? earlier : KeySignatureInformation.accidental(key, notes[i].scale);
            places[i] = new(step, sign != holds);
            written[step] = sign;
            if (barEnds?.Contains(i) == true)
                written.Clear();
        }

        return places;
    }
}
