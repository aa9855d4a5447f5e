namespace Engine;

/// <summary>What a ".clip" file says: the path of a sound resource, and how to view its recording. Seconds are those of the recording.</summary>
public sealed record ClipView(string Of, double Ratio = 1, float Gain = 1, double Start = 0, double? End = null, double FadeOut = 0)
{
    public Clip Open(string name)
    {
        var recording = Resources.Load<Clip>(Of)?.Recording ?? throw new InvalidDataException("there is no sound " + Of);
        return new Clip(name, recording)
        {
            Ratio = Ratio,
            Gain = Gain,
            Start = (long)(Start * recording.Rate),
            End = End == null ? recording.Frames : (long)(End.Value * recording.Rate),
            FadeOut = FadeOut,
        };
    }
}
