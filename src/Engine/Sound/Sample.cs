/*
 * Keeps a whole recording as 16-bit values in one byte array and turns them into floats only when
 * they are read. Read decodes a sound file into such an array, while the main constructor takes
 * one that already holds the values. Each Open returns a light reader over the shared bytes, which
 * wraps at the end of its stretch and makes stereo out of mono.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Recorded sound in memory, 16 bits a value, one or two channels. Any number of clips and voices share it.</summary>
/// <param name="bytes">The values begin at <paramref name="head"/>: a file that has them as they are is not copied.</param>
public sealed class Sample(byte[] bytes, int head, int channels) : Recording
{
    public Sample(short[] values, int channels)
        : this(MemoryMarshal.AsBytes(values.AsSpan()).ToArray(), 0, channels) { }

    public static Sample Read(SoundFile file)
    {
        var bytes = new byte[file.Frames * file.Channels * sizeof(short)];
        var values = MemoryMarshal.Cast<byte, short>(bytes.AsSpan());
        var block = new float[4096 * file.Channels];
        while (!values.IsEmpty)
        {
            var count = file.Read(block.AsSpan(0, Math.Min(block.Length, values.Length)));
            // The array starts zeroed, so what is never written plays as silence and Frames still
            // holds.
            if (count == 0)
                break; // cut off: the rest stays silent
            for (var i = 0; i < count; i++)
                values[i] = ToShort(block[i]);
            values = values[count..];
        }

        return new Sample(bytes, 0, file.Channels) { Rate = file.Rate, Frames = file.Frames };
    }

    /// <summary>
    /// Clamped before the cast, so a value that is too loud stays at the edge: 1.5 becomes 32767.
    /// </summary>
    internal static short ToShort(float value) => (short)Math.Clamp(MathF.Round(value * 32767), -32768, 32767);

    internal override FrameReader Open(long start, long end, long first) => new Reader(bytes, head, channels, start, end - start);

    private sealed class Reader(byte[] bytes, int head, int channels, long start, long length) : FrameReader
    {
        private const float Scale = 1 / 32767f;

        public override void Read(long from, Span<float> stereo)
        {
            // From -3 with room for 8 frames, 3 are silent and the other 5 start at frame 0.
            if (from < 0)
            {
                var silent = (int)Math.Min(-from, stereo.Length / 2);
                stereo[..(silent * 2)].Clear();
                stereo = stereo[(silent * 2)..];
                from = 0;
            }

            while (!stereo.IsEmpty)
            {
                var at = from % length;
                // Stops at the seam: in a stretch of 100 frames, 30 read from 290 become 10 from
                // place 90, then 20 from place 0.
                var count = (int)Math.Min(length - at, stereo.Length / 2);
                Copy((int)(start + at), stereo[..(count * 2)]);
                stereo = stereo[(count * 2)..];
                from += count;
            }
        }

        private void Copy(int frame, Span<float> stereo)
        {
            var values = MemoryMarshal.Cast<byte, short>(bytes.AsSpan(head))[(frame * channels)..];
            if (channels == 2)
            {
                var from = values[..stereo.Length];
                for (var i = 0; i < from.Length; i++)
                    stereo[i] = from[i] * Scale;
                return;
            }

            var mono = values[..(stereo.Length / 2)];
            for (var i = 0; i < mono.Length; i++)
                stereo[2 * i] = stereo[2 * i + 1] = mono[i] * Scale;
        }
    }
}
