using InGame.corvane2018;

namespace InGame.corvane2019.FirstLooking;

/// <summary>Written chords with the staff they stand on.</summary>
public sealed record ChordRow(Key Key, Clef Clef, List<List<PitchWithAccidental>> Chords);
