using System.Text.Json;

namespace Engine;

/// <summary>
/// What a source plays: a view of a recording with a pitch, a loudness and a stretch of its own.
/// All keys of a piano are clips of a few recorded ones. Two clips are the same only when they are one object.
/// </summary>
public sealed class Clip(string name, Recording recording)
{
    public string Name { get; } = name;

    public Recording Recording { get; } = recording;

    /// <summary>2 is an octave higher and half as long.</summary>
    public double Ratio { get; init; } = 1;

    public float Gain { get; init; } = 1;

    /// <summary>First frame of the recording that sounds.</summary>
    public long Start { get; init; }

    /// <summary>The frame of the recording at which the clip is over.</summary>
    public long End { get => _end ?? Recording.Frames; init => _end = Math.Min(value, Recording.Frames); }

    /// <summary>Seconds over which the clip's end dies away. A looped clip does not.</summary>
    public double FadeOut { get; init; }

    /// <summary>Seconds at its own pitch.</summary>
    public double Length => (End - Start) / FramesPerSecond;

    /// <summary>Frames of the recording that pass in one second.</summary>
    internal double FramesPerSecond => Recording.Rate * Ratio;

    private readonly long? _end;

    /// <summary>The whole of a sound file.</summary>
    public static Clip Read(string name, byte[] file) => new(name, Recording.Read(file));

    /// <summary>A file that says how to view another resource, see <see cref="ClipView"/>.</summary>
    public static Clip ReadView(string name, byte[] file) => JsonSerializer.Deserialize<ClipView>(file)!.Open(name);

    public override string ToString() => Name;
}
