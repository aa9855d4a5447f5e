namespace Engine;

/// <summary>One character as it is shown: which characters of the raw text it stands for, and where it ends up.</summary>
internal struct Letter(int at, int length, int code, Ink ink)
{
    public readonly int At = at;
    public int Length = length;
    public int Code = code;
    public readonly Ink Ink = ink;

    /// <summary>Left end of its place, and its base line.</summary>
    public float X, Y;
    public float Width, Size;
    public int Line;

    public readonly bool IsBlank => Code is ' ' or '\n' or 0x3000 or 0xa0;
}
