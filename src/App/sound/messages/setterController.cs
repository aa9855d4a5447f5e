namespace quenteralMidi;

public static class setterController
{
    /// <summary>Keeps a value of a MIDI message between 0 and 127, and says so in the log when it was not.</summary>
    public static int halfByte(int value)
    {
        if (value is >= 0 and <= 127)
            return value;
        Engine.Log.Line($"値が{(value < 0 ? "0未満" : "128以上")}です。0~127までの値を推奨します。");
        return Math.Clamp(value, 0, 127);
    }
}
