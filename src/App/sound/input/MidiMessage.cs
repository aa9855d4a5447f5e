namespace MidiReciever;

/// <summary>What a connected instrument sent, as it arrives in one number.</summary>
/// <param name="source">Which instrument.</param>
public readonly record struct MidiMessage(uint source, byte status, byte data1, byte data2)
{
    public MidiMessage(ulong data)
        : this((uint)data, (byte)(data >> 32), (byte)(data >> 40), (byte)(data >> 48))
    {
    }

    public ulong Packed => source | (ulong)status << 32 | (ulong)data1 << 40 | (ulong)data2 << 48;

    public override string ToString() => $"s({status:X2}) d({data1:X2},{data2:X2}) from {source:X8}";
}
