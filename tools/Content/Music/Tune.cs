namespace Workshop;

/// <summary>A piece of music as its notes. All times are in ticks, <see cref="Quarter"/> to the quarter note.</summary>
public sealed record Tune(string Title, bool Loops, double Tempo, int BeatLength, int BarLength, IReadOnlyList<TunePart> Parts, IReadOnlyList<TuneChord> Chords, int Length)
{
    public const int Quarter = 960;

    public double Seconds(double ticks) => ticks / Quarter * 60 / Tempo;
}

/// <summary>One player: a General-MIDI program (or the drums), its level in decibels against the melody, a place from left (-64) to right (63), and its share of the room (0 to 127).</summary>
public sealed record TunePart(string Name, int Program, bool IsDrums, int Level, int Pan, int Echo, IReadOnlyList<TuneNote> Notes);

public readonly record struct TuneNote(int Start, int Length, int Key, int Velocity, bool IsShort)
{
    public int End => Start + Length;
}

/// <summary>The harmony that the composer wrote above the notes, until the next one.</summary>
public sealed record TuneChord(int Start, string Name);
