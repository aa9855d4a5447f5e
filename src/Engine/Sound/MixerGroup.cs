namespace Engine;

/// <summary>Voices that are mixed with each other before they join the rest, so that a chord's notes make room for one another.</summary>
public sealed class MixerGroup(string name)
{
    private readonly Limiter _limiter = new(ceiling: 0.9f);
    private readonly float[] _mix = new float[Mixer.Block * 2];

    public string Name { get; } = name;

    internal Span<float> Begin(int frames)
    {
        var mix = _mix.AsSpan(0, frames * 2);
        mix.Clear();
        return mix;
    }

    internal void Finish(int frames, Span<float> into)
    {
        var mix = _mix.AsSpan(0, frames * 2);
        _limiter.Run(mix);
        for (var i = 0; i < into.Length; i++)
            into[i] += mix[i];
    }
}
