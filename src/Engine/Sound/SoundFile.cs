using NVorbis;

namespace Engine;

/// <summary>A sound file being read from front to back. Only one and two channels are known.</summary>
public abstract class SoundFile : IDisposable
{
    public int Channels { get; protected init; }

    public int Rate { get; protected init; }

    public long Frames { get; protected init; }

    /// <summary>The first bytes tell what it is, whatever its name ends in.</summary>
    public static SoundFile Open(byte[] bytes)
    {
        try
        {
            var stream = new MemoryStream(bytes, writable: false);
            SoundFile file = bytes.AsSpan().StartsWith("OggS"u8) ? new Vorbis(stream) : new WavFile(stream);
            return file.Channels is 1 or 2 && file.Rate > 0 && file.Frames > 0
                ? file
                : throw new InvalidDataException($"{file.Channels} channels, {file.Frames} frames");
        }
        catch (Exception damaged) when (damaged is not InvalidDataException)
        {
            throw new InvalidDataException("this is no sound file: " + damaged.Message, damaged);
        }
    }

    /// <summary>Fills the span with values of all channels in turn; fewer than asked only at the end.</summary>
    public abstract int Read(Span<float> values);

    public abstract void Seek(long frame);

    public abstract void Dispose();

    private sealed class Vorbis : SoundFile
    {
        private readonly VorbisReader _reader;
        private long _left;

        public Vorbis(Stream stream)
        {
            _reader = new VorbisReader(stream);
            (Channels, Rate, Frames) = (_reader.Channels, _reader.SampleRate, _reader.TotalSamples);
            _left = Frames * Channels;
        }

        /// <summary>Never asks for more than there is: past the end of some files the decoder would search for ever.</summary>
        public override int Read(Span<float> values)
        {
            var done = 0;
            while (done < values.Length && _left > 0)
            {
                var count = _reader.ReadSamples(values[done..(int)Math.Min(values.Length, done + _left)]);
                if (count == 0)
                    break;
                done += count;
                _left -= count;
            }

            return done;
        }

        public override void Seek(long frame)
        {
            _reader.SeekTo(frame);
            _left = (Frames - frame) * Channels;
        }

        public override void Dispose() => _reader.Dispose();
    }
}
