namespace Engine;

/// <summary>How a sign is set so that it belongs to the letters beside it: enlarged, moved, and given more or less room.</summary>
internal sealed record GlyphFit(float Scale, float Right, float Lower, float Room, bool IsBolder = false)
{
    public static readonly GlyphFit Plain = new(1, 0, 0, 0);

    /// <summary>
    /// The text font gives accidentals the room of a whole kana, which tears "B♭" apart;
    /// those of the music font are small, thin and stand low, as notes on a staff need them.
    /// </summary>
    private static readonly Dictionary<int, GlyphFit> Signs = new()
    {
        ['♯'] = new(1, -0.05f, 0, -0.1f),
        ['♭'] = new(1, -0.2f, 0, -0.38f),
        ['♮'] = new(1.28f, 0.04f, -0.19f, 0.1f, IsBolder: true),
        [0x1D12A] = new(1.28f, 0.02f, -0.2f, 0.06f, IsBolder: true), // double sharp
        [0x1D12B] = new(1.28f, 0.02f, 0, 0.06f, IsBolder: true), // double flat
        ['♩'] = new(1.45f, 0.02f, 0.04f, 0.08f),
        ['♫'] = new(1.45f, 0.02f, 0.02f, 0.08f),
        ['♬'] = new(1.45f, 0.02f, 0.02f, 0.08f),
        [0x1D11E] = new(0.62f, 0.04f, -0.14f, 0.08f), // treble clef
        [0x1D122] = new(1, 0.04f, 0.1f, 0.08f), // bass clef
    };

    public static GlyphFit Of(int code) => Signs.GetValueOrDefault(code, Plain);
}
