namespace QuenteralMusicalScore;

/// <summary>Triads and scales as written notes.</summary>
public static class ScorePitchInformation
{
    /// <summary>Root, third and fifth by their letters; an inversion raises the first ones by an octave.</summary>
    public static ScorePitch[] getChord(ScorePitch tonic, InvertType invert = InvertType.zero) =>
        [.. Enumerable.Range(0, 3).Select(note => tonic.jump(2 * note + (note < (int)invert ? 7 : 0)))];

    /// <summary>The key's seven notes upwards from the tonic in the given octave.</summary>
    public static List<ScorePitch> getScale(KeySignatureType keySignature, MusicOctave octave)
    {
        var tonic = new ScorePitch(KeySignatureInformation.getTonic(keySignature), octave);
        return [.. KeySignatureInformation.getScoreScales(keySignature).Select((note, degree) => new ScorePitch(note, tonic.next(degree).octave))];
    }
}
