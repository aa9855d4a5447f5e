/*
 * Builds a small SoundFont in memory, so that a test can have a bank without a file on disk. Make
 * nests RIFF chunks from the inside out, with Name, Shorts and Ints packing the fields, and File
 * keeps the bytes; Load parses them anew at each call.
 */
using System.Buffers.Binary;
using System.Text;
using MeltySynth;

namespace Tests.Sound;

/// <summary>A bank with one instrument that is at once at its full loudness: a square wave, 441 Hz at the A of the tuning fork.</summary>
internal static class TinyBank
{
    private const int Period = 100, Frames = 40 * Period;

    public static byte[] File { get; } = Make();

    public static SoundFont Load() => new(new MemoryStream(File));

    private static byte[] Make()
    {
        // Half a period at 8000, half at -8000; 46 silent samples follow, as the format asks after
        // a sample.
        var wave = Enumerable.Range(0, Frames + 46).SelectMany(i => Shorts(i >= Frames ? 0 : i % Period < Period / 2 ? 8000 : -8000)).ToArray();
        // The lists under pdta need a closing record, here EOP, EOI or zeros, whose index ends the
        // range of the one before. In igen, 54 switches looping on; 53 names the sample and must
        // come last. The loop from sample 1000 to 3000 is 20 whole periods, so it joins smoothly.
        return Chunk("RIFF", "sfbk"u8.ToArray(),
            Chunk("LIST", "INFO"u8.ToArray(), Chunk("ifil", Shorts(2, 1)), Chunk("INAM", "tiny"u8.ToArray())),
            Chunk("LIST", "sdta"u8.ToArray(), Chunk("smpl", wave)),
            Chunk("LIST", "pdta"u8.ToArray(),
                Chunk("phdr", Name("square"), Shorts(0, 0, 0), new byte[12], Name("EOP"), Shorts(0, 0, 1), new byte[12]),
                Chunk("pbag", Shorts(0, 0, 1, 0)), Chunk("pmod", new byte[10]), Chunk("pgen", Shorts(41, 0, 0, 0)),
                Chunk("inst", Name("square"), Shorts(0), Name("EOI"), Shorts(1)),
                Chunk("ibag", Shorts(0, 0, 2, 0)), Chunk("imod", new byte[10]), Chunk("igen", Shorts(54, 1, 53, 0, 0, 0)),
                Chunk("shdr", Name("square"), Ints(0, Frames, 10 * Period, 30 * Period, 44100), [69, 0], Shorts(0, 1), new byte[46])));
    }

    /// <summary>
    /// Names fill 20 bytes; a longer one would not be cut and would shift the fields after it.
    /// </summary>
    private static byte[] Name(string name) => Encoding.ASCII.GetBytes(name.PadRight(20, '\0'));

    private static byte[] Shorts(params int[] values) => [.. values.SelectMany(value => BitConverter.GetBytes((short)value))];

    private static byte[] Ints(params int[] values) => [.. values.SelectMany(BitConverter.GetBytes)];

    private static byte[] Chunk(string name, params byte[][] parts)
    {
        // The length leaves out the 8 bytes of name and length. No padding byte is added, so
        // contents must be even in length.
        byte[] content = [.. parts.SelectMany(part => part)];
        return [.. Encoding.ASCII.GetBytes(name), .. Ints(content.Length), .. content];
    }
}
