/*
 * Reads WAV sound as interleaved floats from a seekable stream, and packs floats into a 16-bit
 * file in memory. The constructor walks the chunks up to the sound data and leaves the stream at
 * its first value, so Read can follow at once. Read and Seek keep the stream's position and the
 * count of values left in step; Pack uses neither.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>WAV files of 16-bit or float values, and the writing of 16-bit ones.</summary>
public sealed class WavFile : SoundFile
{
    private const int Integers = 1, Floats = 3, Extensible = 0xFFFE;
    private readonly Stream _stream;
    private readonly long _start;
    private readonly int _width;
    /// <summary>
    /// Counts single values, not frames: 100 stereo frames are 200 here.
    /// </summary>
    private long _left;

    public WavFile(Stream stream)
    {
        _stream = stream;
        Span<byte> head = stackalloc byte[12];
        stream.ReadExactly(head);
        if (!head[..4].SequenceEqual("RIFF"u8) || !head[8..].SequenceEqual("WAVE"u8))
            throw new InvalidDataException("neither WAV nor Ogg Vorbis");
        var form = 0;
        Span<byte> format = stackalloc byte[40];
        // The format has to come before the data, as form and _width are 0 until then and the data
        // is refused. A file that ends without data throws in ReadExactly.
        while (true)
        {
            stream.ReadExactly(head[..8]);
            var size = BinaryPrimitives.ReadUInt32LittleEndian(head[4..]);
            if (head[..4].SequenceEqual("data"u8))
            {
                if (!(form == Integers && _width == 2) && !(form == Floats && _width == 4))
                    throw new InvalidDataException("only 16-bit and float values are read");
                _start = stream.Position;
                // A stated size beyond the stream's end is cut to what is there. 1000 bytes of
                // 16-bit stereo give 500 values, so 250 frames.
                _left = Math.Min(size, stream.Length - _start) / _width;
                Frames = _left / Channels;
                return;
            }

            // Chunks are padded to an even length: one of 5 bytes takes 6.
            var next = stream.Position + size + size % 2;
            if (head[..4].SequenceEqual("fmt "u8))
            {
                var read = format[..(int)Math.Min(size, 40)];
                stream.ReadExactly(read);
                form = BinaryPrimitives.ReadUInt16LittleEndian(read);
                // The extensible form keeps the real one in the first two bytes of its sub-format,
                // at offset 24.
                if (form == Extensible && read.Length >= 26)
                    form = BinaryPrimitives.ReadUInt16LittleEndian(read[24..]);
                Channels = Math.Max((int)BinaryPrimitives.ReadUInt16LittleEndian(read[2..]), 1);
                Rate = BinaryPrimitives.ReadInt32LittleEndian(read[4..]);
                _width = BinaryPrimitives.ReadUInt16LittleEndian(read[14..]) / 8;
            }

            stream.Position = next;
        }
    }

    /// <summary>Where in the file its 16-bit values begin; none for a file of other values.</summary>
    public int? FirstShort => _width == sizeof(short) ? (int)_start : null;

    public override int Read(Span<float> values)
    {
        // Chunks behind the data must not be read as sound; at the end this leaves nothing and
        // Read returns 0.
        values = values[..(int)Math.Min(values.Length, _left)];
        if (_width == 4)
            _stream.ReadExactly(MemoryMarshal.AsBytes(values));
        else
            ReadShorts(values);
        _left -= values.Length;
        return values.Length;
    }

    /// <summary>
    /// Expects a frame from 0 to Frames. Frame 100 of 16-bit stereo lies 400 bytes behind _start.
    /// </summary>
    public override void Seek(long frame)
    {
        _stream.Position = _start + frame * Channels * _width;
        _left = (Frames - frame) * Channels;
    }

    public override void Dispose() => _stream.Dispose();

    /// <summary>A whole file of 16-bit values.</summary>
    public static byte[] Pack(ReadOnlySpan<float> values, int channels, int rate = Mixer.Rate)
    {
        var bytes = new byte[values.Length * 2];
        var shorts = MemoryMarshal.Cast<byte, short>(bytes.AsSpan());
        for (var i = 0; i < shorts.Length; i++)
            shorts[i] = Sample.ToShort(values[i]);
        // The header takes 44 bytes; the size in it leaves out the first 8, hence 36 below.
        var file = new MemoryStream(44 + bytes.Length);
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(36 + bytes.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)Integers);
        writer.Write((short)channels);
        writer.Write(rate);
        writer.Write(rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(bytes.Length);
        writer.Write(bytes);
        return file.ToArray();
    }

    private void ReadShorts(Span<float> values)
    {
        Span<short> shorts = stackalloc short[2048];
        while (!values.IsEmpty)
        {
            var part = shorts[..Math.Min(shorts.Length, values.Length)];
            _stream.ReadExactly(MemoryMarshal.AsBytes(part));
            // 32767 becomes exactly 1, while -32768 falls a hair below -1.
            for (var i = 0; i < part.Length; i++)
                values[i] = part[i] / 32767f;
            values = values[part.Length..];
        }
    }
}
