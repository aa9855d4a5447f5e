/*
 * Cuts a SoundFont down by following its references. The constructor flattens the nested chunks
 * into one dictionary by name, and Take goes from the chosen presets to their instruments and on
 * to their samples. Samples are unpacked to 16-bit values and laid end to end, with their headers
 * moved to match. Each Table then copies its wanted rows and renumbers what they refer to by
 * position in the sorted lists, so the same lists must serve for selecting, for writing the rows
 * and for writing the samples.
 */
using System.Buffers.Binary;
using System.Text;
using Engine;

namespace Workshop;

/// <summary>
/// Takes some instruments out of a bank whose recordings are packed (sf3) and writes them as a plain one (sf2),
/// which is what the synthesizer reads.
/// </summary>
public sealed class SoundBank
{
    /// <summary>
    /// The format keeps drum sets in bank 128, apart from the melodic programs in bank 0.
    /// </summary>
    private const int DrumBank = 128;
    /// <summary>
    /// The flag sits in the sample type of a header. The two generators are the links downwards: 41
    /// in a preset zone names an instrument, 53 in an instrument zone names a sample.
    /// </summary>
    private const ushort PackedFlag = 0x10, InstrumentGenerator = 41, SampleGenerator = 53;
    private readonly Dictionary<string, byte[]> _chunks = [];

    /// <summary>
    /// The first 12 bytes are "RIFF", the size and the kind of the file; the chunks begin after
    /// them.
    /// </summary>
    public SoundBank(byte[] sf3) => ReadChunks(sf3.AsSpan(12));

    /// <summary>A bank with these programs and, if asked, the first set of drums.</summary>
    public byte[] Take(IReadOnlyCollection<int> programs, bool drums)
    {
        var presets = new Table("phdr", 38, 24, "pbag", "pmod", "pgen", this);
        var instruments = new Table("inst", 22, 20, "ibag", "imod", "igen", this);
        var headers = _chunks["shdr"];

        // A preset row holds its program at byte 20 and its bank at byte 22. A program that the
        // bank lacks is left out without an error.
        var wantedPresets = Enumerable.Range(0, presets.Count).Where(i =>
        {
            var (program, bank) = (presets.Number(i, 20), presets.Number(i, 22));
            return bank == 0 ? programs.Contains(program) : drums && bank == DrumBank && program == 0;
        }).ToList();
        // The place in this list becomes the new number of the instrument: with 3, 7 and 12
        // wanted, a reference to 7 is written as 1. The samples below work alike.
        var wantedInstruments = wantedPresets.SelectMany(i => presets.References(i, InstrumentGenerator)).Distinct().Order().ToList();
        var wantedSamples = wantedInstruments.SelectMany(i => instruments.References(i, SampleGenerator)).Distinct().Order().ToList();

        // Unpacking runs in parallel, but AsOrdered keeps unpacked[i] belonging to
        // wantedSamples[i], on which the loop below relies.
        var unpacked = wantedSamples.AsParallel().AsOrdered().Select(i => Unpack(headers.AsSpan(i * 46, 46))).ToList();
        var values = new MemoryStream();
        var samples = new MemoryStream();
        for (var i = 0; i < wantedSamples.Count; i++)
        {
            var header = headers.AsSpan(wantedSamples[i] * 46, 46).ToArray();
            // Positions in the new headers count 16-bit values, not bytes, and this one must be
            // taken before the recording is appended.
            var start = (uint)(values.Length / 2);
            var loop = (uint)0;
            if ((header[44] & PackedFlag) == 0)
                loop = Get(header, 20); // only the packed ones count their loops from their own start
            // If the new start is 5000, a packed loop at 100 moves to 5100. A plain one at 2100
            // whose recording began at 2000 moves there too. Both loop points must be moved before
            // the old start at 20 is overwritten.
            Put(header, 28, start + Get(header, 28) - loop);
            Put(header, 32, start + Get(header, 32) - loop);
            Put(header, 20, start);
            Put(header, 24, start + (uint)unpacked[i].Length / 2);
            // The link to a partner sample is cleared, since the old number no longer fits and
            // each recording is written as mono. Type 1 means mono and also drops the packed flag.
            header[42] = header[43] = 0;
            header[44] = 1;
            samples.Write(header);
            values.Write(unpacked[i]);
            values.Write(new byte[46 * 2]); // the format wants silence between them
        }

        // The last header only marks the end of the list and is carried over as it is.
        samples.Write(headers.AsSpan(headers.Length - 46));
        return Riff("RIFF", "sfbk",
            List("INFO", Chunk("ifil", [2, 0, 1, 0]), Chunk("isng", "EMU8000\0"u8), Chunk("INAM", "instruments\0"u8)),
            List("sdta", Chunk("smpl", values.ToArray())),
            List("pdta",
                [.. presets.Write(wantedPresets, InstrumentGenerator, wantedInstruments),
                .. instruments.Write(wantedInstruments, SampleGenerator, wantedSamples), Chunk("shdr", samples.ToArray())]));
    }

    /// <summary>
    /// Gives 16-bit mono values for either kind of recording. The header counts bytes for a packed
    /// one but values for a plain one, hence the doubling there.
    /// </summary>
    private byte[] Unpack(ReadOnlySpan<byte> header)
    {
        var (start, end) = ((int)Get(header, 20), (int)Get(header, 24));
        if ((header[44] & PackedFlag) == 0)
            return _chunks["smpl"][(start * 2)..(end * 2)];
        using var file = SoundFile.Open(_chunks["smpl"][start..end]);
        var values = new float[file.Frames * file.Channels];
        var count = file.Read(values);
        var bytes = new byte[file.Frames * 2];
        // Only the first channel of each frame is kept. Clamping stops loud peaks from wrapping
        // round: 1.2 would become 39321 and is held at 32767.
        for (var i = 0; i < count / file.Channels; i++)
            BinaryPrimitives.WriteInt16LittleEndian(bytes.AsSpan(i * 2), (short)Math.Clamp(values[i * file.Channels] * 32767, -32768, 32767));
        return bytes;
    }

    /// <summary>
    /// A LIST is entered rather than stored, past its 12 bytes of name, size and kind. Of two
    /// chunks with the same name the later one stays.
    /// </summary>
    private void ReadChunks(ReadOnlySpan<byte> at)
    {
        while (at.Length >= 8)
        {
            var name = Encoding.ASCII.GetString(at[..4]);
            var size = (int)Get(at, 4);
            if (name == "LIST")
                ReadChunks(at.Slice(12, size - 4));
            else
                _chunks[name] = at.Slice(8, size).ToArray();
            at = at[(8 + size)..];
            if (size % 2 == 1 && at.Length > 0 && at[0] == 0)
                at = at[1..]; // odd chunks should be followed by a zero; not every packer does so
        }
    }

    private static uint Get(ReadOnlySpan<byte> at, int place) => BinaryPrimitives.ReadUInt32LittleEndian(at[place..]);

    private static void Put(Span<byte> at, int place, uint value) => BinaryPrimitives.WriteUInt32LittleEndian(at[place..], value);

    private static byte[] List(string kind, params IEnumerable<byte[]> parts) => Riff("LIST", kind, [.. parts]);

    private static byte[] Riff(string name, string kind, params byte[][] parts) =>
        Chunk(name, [.. Encoding.ASCII.GetBytes(kind), .. parts.SelectMany(part => part)]);

    private static byte[] Chunk(string name, ReadOnlySpan<byte> content)
    {
        // An odd content gets a zero behind it that the stored size does not count: 7 bytes make a
        // chunk of 16 with the size 7.
        var chunk = new byte[8 + content.Length + content.Length % 2];
        Encoding.ASCII.GetBytes(name, chunk);
        Put(chunk, 4, (uint)content.Length);
        content.CopyTo(chunk.AsSpan(8));
        return chunk;
    }

    /// <summary>
    /// Presets or instruments: rows that each own a run of zones ("bags"), which each own a run of modulators
    /// (10 bytes) and of generators (4 bytes). The last row of each table only marks the end.
    /// </summary>
    private sealed class Table(string name, int width, int bagAt, string bagName, string modName, string genName, SoundBank bank)
    {
        private readonly byte[] _rows = bank._chunks[name], _bags = bank._chunks[bagName], _mods = bank._chunks[modName], _gens = bank._chunks[genName];

        public int Count => _rows.Length / width - 1;

        public int Number(int row, int at) => Short(_rows, row * width + at);

        /// <summary>The rows of the next table that this one uses.</summary>
        public IEnumerable<int> References(int row, ushort generator)
        {
            // The run ends where the next row's begins, which is why the closing row is needed
            // even for the last real one. Generators of neighbouring zones lie together, so one
            // loop covers the whole row.
            for (var at = Short(_bags, Number(row, bagAt) * 4); at < Short(_bags, Number(row + 1, bagAt) * 4); at++)
            {
                if (Short(_gens, at * 4) == generator)
                    yield return Short(_gens, at * 4 + 2);
            }
        }

        /// <summary>
        /// Copies the wanted rows with their zones into four new chunks. Indexes are taken from the
        /// current stream lengths, so a row must be written before its bags, and a bag before its
        /// modulators and generators.
        /// </summary>
        public IEnumerable<byte[]> Write(List<int> wanted, ushort generator, List<int> references)
        {
            MemoryStream rows = new(), bags = new(), mods = new(), gens = new();
            foreach (var row in wanted)
            {
                WriteRow(row);
                for (var bag = Number(row, bagAt); bag < Number(row + 1, bagAt); bag++)
                {
                    WriteBag();
                    mods.Write(_mods.AsSpan((Short(_bags, bag * 4 + 2) * 10)..(Short(_bags, bag * 4 + 6) * 10)));
                    for (var gen = Short(_bags, bag * 4); gen < Short(_bags, bag * 4 + 4); gen++)
                    {
                        var copy = _gens.AsSpan(gen * 4, 4).ToArray();
                        // The references were gathered from these same rows, so the number is
                        // found in the list.
                        if (Short(copy, 0) == generator)
                            BinaryPrimitives.WriteUInt16LittleEndian(copy.AsSpan(2), (ushort)references.IndexOf(Short(copy, 2)));
                        gens.Write(copy);
                    }
                }
            }

            // The closing row and bag point just past the last real entries, which gives the last
            // run its end. The empty modulator and generator close their own lists.
            WriteRow(Count);
            WriteBag();
            mods.Write(new byte[10]);
            gens.Write(new byte[4]);
            return [Chunk(name, rows.ToArray()), Chunk(bagName, bags.ToArray()), Chunk(modName, mods.ToArray()), Chunk(genName, gens.ToArray())];

            void WriteRow(int row)
            {
                var copy = _rows.AsSpan(row * width, width).ToArray();
                BinaryPrimitives.WriteUInt16LittleEndian(copy.AsSpan(bagAt), (ushort)(bags.Length / 4));
                rows.Write(copy);
            }

            void WriteBag()
            {
                Span<byte> bag = stackalloc byte[4];
                BinaryPrimitives.WriteUInt16LittleEndian(bag, (ushort)(gens.Length / 4));
                BinaryPrimitives.WriteUInt16LittleEndian(bag[2..], (ushort)(mods.Length / 10));
                bags.Write(bag);
            }
        }

        private static int Short(byte[] bytes, int at) => BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(at));
    }
}
