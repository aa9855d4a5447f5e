namespace MidiReciever;

/// <summary>Puts the bytes of a MIDI cable together to messages. Only those of channels come out.</summary>
public sealed class MidiStream(uint source, Action<MidiMessage> receive)
{
    private byte _status, _first;
    private bool _hasFirst;

    public void Read(ReadOnlySpan<byte> bytes)
    {
        foreach (var value in bytes)
            Read(value);
    }

    private void Read(byte value)
    {
        // Clock ticks and the like may stand anywhere, even inside a message.
        if (value >= 0xF8)
            return;
        if (value >= 0x80)
        {
            // What follows a system message belongs to that, until the next status.
            _status = value >= 0xF0 ? (byte)0 : value;
            _hasFirst = false;
            return;
        }

        if (_status == 0)
            return;
        var isShort = (_status & 0xF0) is 0xC0 or 0xD0;
        if (!isShort && !_hasFirst)
        {
            (_first, _hasFirst) = (value, true);
            return;
        }

        receive(isShort ? new(source, _status, value, 0) : new(source, _status, _first, value));
        _hasFirst = false;
    }
}
