namespace Engine;

/// <summary>Recorded sound in memory, 16 bits a value, one or two channels. Any number of clips and voices share it.</summary>
public sealed class Sample(short[] values, int channels) : Recording
{
    public static Sample Read(SoundFile file)
    {
        var values = new short[file.Frames * file.Channels];
        var block = new float[4096 * file.Channels];
        var done = 0;
        while (done < values.Length)
        {
            var count = file.Read(block.AsSpan(0, Math.Min(block.Length, values.Length - done)));
            if (count == 0)
                break; // cut off: the rest stays silent
            for (var i = 0; i < count; i++)
                values[done + i] = ToShort(block[i]);
            done += count;
        }

        return new Sample(values, file.Channels) { Rate = file.Rate, Frames = file.Frames };
    }

    internal static short ToShort(float value) => (short)Math.Clamp(MathF.Round(value * 32767), -32768, 32767);

    internal override FrameReader Open(long start, long end, long first) => new Reader(values, channels, start, end - start);

    private sealed class Reader(short[] values, int channels, long start, long length) : FrameReader
    {
        private const float Scale = 1 / 32767f;

        public override void Read(long from, Span<float> stereo)
        {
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
                var count = (int)Math.Min(length - at, stereo.Length / 2);
                Copy((int)(start + at), stereo[..(count * 2)]);
                stereo = stereo[(count * 2)..];
                from += count;
            }
        }

        private void Copy(int frame, Span<float> stereo)
        {
            if (channels == 2)
            {
                var from = values.AsSpan(frame * 2, stereo.Length);
                for (var i = 0; i < from.Length; i++)
                    stereo[i] = from[i] * Scale;
                return;
            }

            var mono = values.AsSpan(frame, stereo.Length / 2);
            for (var i = 0; i < mono.Length; i++)
                stereo[2 * i] = stereo[2 * i + 1] = mono[i] * Scale;
        }
    }
}
